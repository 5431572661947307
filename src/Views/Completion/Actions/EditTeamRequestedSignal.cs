using Game.Battles;
using Game.Characters;

namespace Game.Completion.Actions;

/// Requests another battle with a changed party. `Joining` are heroes to add in free places.
public readonly record struct EditTeamRequestedSignal(BattleInfo Fought, IReadOnlyList<ICharacter>? Joining = null);
