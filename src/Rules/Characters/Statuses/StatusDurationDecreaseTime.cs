/*
 * When a status loses a turn; status definitions use OnActorTurnEnd by default.
 */
namespace Game.Characters.Statuses;

public enum StatusDurationDecreaseTime { OnTeamTurnStart, OnActorTurnEnd, OnTeamTurnEnd, OnOppositeTeamTurnEnd }
