/*
 * Lists the difficulties in ascending order, which comparisons and steps rely on.
 */
namespace Game.Campaign;

public enum SagaDifficulty { Normal, Hard, Brutal, Nightmare, UltraNightmare }
