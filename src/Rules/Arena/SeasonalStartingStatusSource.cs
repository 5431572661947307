using Game.Battles;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Arena;

/// Applies the seasonal bonus at the start of arena battles, on both sides.
sealed class SeasonalStartingStatusSource(ISeasonalArenaStatusesProvider statuses) : IStartingStatusSource
{
    public bool IsForRisen => true;

    public IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo) =>
        battleInfo.StageData?.ShouldApplyPrefixedStatuses == true && statuses.GetStatusForCharacter(character) is { } status ? [status] : [];
}
