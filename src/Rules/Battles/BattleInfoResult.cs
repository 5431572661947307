/*
 * Lists how a battle can end; NotSet is the default value.
 */
namespace Game.Battles;

public enum BattleInfoResult { NotSet, Victory, Defeat, Retreat, BackendError }
