using Game.Battles;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Arena;

/// At the start of arena battles, gives the heroes and dragons favoured by the current arena season their bonus, on both sides.
sealed class SeasonalStartingStatusSource(ISeasonalArenaStatusesProvider statuses) : IStartingStatusSource
{
    public bool AppliesOnRevival => true;

    public IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo) =>
        battleInfo.StageData?.ShouldApplyPrefixedStatuses == true && statuses.GetStatusForCharacter(character) is { } status ? [status] : [];
}
