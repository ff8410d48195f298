/** A colour for each place that a stage can take, in plans and in the calendar of their days. */
export const stageColors = ['#016fde', '#019b39', '#ff7700', '#7a5af0', '#00a0b0', '#d9577a']
