/*
 * Goes through the sources of the characters' statuses and removes those that HasEnded reports,
 * with IsGone telling whether a source character is still in battle. Durations aren't counted down
 * here, only checked. CleanStatuses then runs for characters that lost a source.
 */
using Game.Battles.Flow;
using Game.Characters;
using Game.Characters.Statuses;

namespace Game.Battles.Reactions;

/// Removes the causes of characters' statuses that no longer apply, such as an effect whose turns are over. A status without causes ends.
public sealed class StatusCleaner(BattleEngineUtils battle)
{
    /// Removes outdated statuses, including those that last for one action if that is over. True if any has ended.
    public bool Clean(bool isActionOver)
    {
        var hasAnyEnded = false;
        foreach (var character in battle.BattleState.TurnSafeCharacters)
        {
            var hasEnded = false;
            foreach (var status in character.ContextData.CharacterStatuses)
                for (var i = status.Sources.Count - 1; i >= 0; i--)
                {
                    if (!HasEnded(character, status.BaseData, status.Sources[i], isActionOver)) continue;
                    // The loop runs backwards, so a removal doesn't shift the sources that are
                    // still to be checked.
                    status.Sources.RemoveAt(i);
                    hasEnded = true;
                }
            if (!hasEnded) continue;
            character.ContextData.CleanStatuses();
            // Stands for a removed source, even if its status lives on: with sources of 0 and 2
            // turns, the first goes, the second stays, and the result is true.
            hasAnyEnded = true;
        }
        return hasAnyEnded;
    }

    /// <summary>
    /// The switch checks the source's lifespan; after it, ShouldRemoveWhenCasterDies can end even
    /// an Infinite one. A health share of exactly 0.5 keeps a status for the lower half, 0.51 ends
    /// it. A source without a tile isn't ended by WhileOnSourceTile. A lifespan without a case
    /// throws.
    /// </summary>
    bool HasEnded(ICharacter bearer, CharacterStatusBaseData status, StatusSource source, bool isActionOver) => source.statusLifespan switch
    {
        StatusLifespan.DurationBased => source.duration == 0,
        StatusLifespan.WhileAdjacentToSource => IsGone(source.character) || !battle.BattleMapManager.IsAdjacent(bearer, source.character),
        StatusLifespan.WhileSourceAlive => IsGone(source.character),
        StatusLifespan.WhileOnSourceTile => source.tilePosition is { } tile && !battle.BattleMapManager.GetCharacterPositions(bearer).Positions.Contains(tile),
        StatusLifespan.Infinite => false,
        StatusLifespan.WhileTargetHealthBelow50Pct => bearer.HealthPercentage > 0.5f,
        StatusLifespan.DuringCurrentAction => isActionOver,
        _ => throw new ArgumentOutOfRangeException(nameof(source), source.statusLifespan, null),
    } || status.ShouldRemoveWhenCasterDies && IsGone(source.character);

    bool IsGone(ICharacter? caster)
    {
        // Null counts as gone, like a dead caster, and so does a living one who isn't among
        // ActingCharacters.
        if (caster is not { IsAlive: true }) return true;
        foreach (var character in battle.BattleState.ActingCharacters) if (character == caster) return false;
        return true;
    }
}
