using Game.Battles;

namespace Game.Completion.Actions;

/// The player wants to fight this battle again, with other heroes.
public readonly record struct EditTeamRequestedSignal(BattleInfo Fought);
