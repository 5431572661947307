/*
 * Names ways to compare two values; None is the default.
 */
namespace Game.Missions;

public enum Comparator { None, Equals, NotEquals, LesserThan, GreaterThan, LesserThanEquals, GreaterThanEquals }
