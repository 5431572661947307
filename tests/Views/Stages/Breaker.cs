using Game.Battles;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Statuses;

namespace Tests.Stages;

/// Makes the rules throw an exception when a character enters the battle.
sealed class Breaker : IStartingStatusSource
{
    public bool IsBroken { get; set; }

    public IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo) =>
        IsBroken ? throw new InvalidOperationException("out of order") : [];
}
