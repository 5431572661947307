/*
 * Works out how long a status lasts when a certain ability applies it. Describe searches the
 * ability for the action that applies the status; a duration-based one gives a number of turns,
 * the other lifespans a fixed sentence. Some sentences name the character from the context
 * provider, which must then be set.
 */
using Game.Battles.Actions.Statuses;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.StaticData.Colors;
using Game.Wording;
using Infrastructure.Enums;
using Infrastructure.Localization;

namespace Game.Screens.Tooltips;

/// Describes the duration of a status that an ability applies.
public sealed class StatusDurationTexts(IInfoTootltipContextProvider context, IColorsLibrary colors)
{
    /// Returns the number of turns for the header of the tooltip, and a sentence for the footer. Empty if there is nothing to describe.
    public (string Header, string Footer) Describe(CharacterStatusBaseData status, CharacterAbility? source)
    {
        // The first match counts: if the ability applies the status for 2 turns and later for 3,
        // the text says 2. A null source gives null here.
        var applyStatus = source?.Steps.SelectMany(step => step.Actions).OfType<BattleAtomicActionApplyStatus>()
            .FirstOrDefault(action => action.status == status);
        if (applyStatus is null) return ("", "");
        if (applyStatus.lifespan != StatusLifespan.DurationBased) return ("", Sentence(applyStatus.lifespan));
        // The source cannot be null at this point, since the action was found in it.
        var turns = GameConsts.AbilityDesc.ActionValues.TurnsDuration(applyStatus.GetDuration(source!.Character.Data, source.AbilityFixedData));
        return (turns, "Abilities.StatusAppliedForTurns".Translate(("turnsDuration", turns)));
    }

    /// <summary>
    /// Lifespans without an arm give an empty text, and so does WhileOnSourceTile when the context
    /// has no character.
    /// </summary>
    string Sentence(StatusLifespan lifespan) => lifespan switch
    {
        StatusLifespan.DuringCurrentAction => "Abilities.StatusDuringCurrentAction".Translate(),
        StatusLifespan.Infinite => "Abilities.StatusAppliedEntireBattle".Translate(),
        StatusLifespan.WhileAdjacentToSource => WithName("Abilities.StatusAppliedWhileAdjacent"),
        StatusLifespan.WhileSourceAlive => WithName("Abilities.StatusAppliedWhileAlive"),
        StatusLifespan.WhileTargetHealthBelow50Pct => WithName("Abilities.StatusAppliedWhileHealthBelow50"),
        StatusLifespan.WhileOnSourceTile when context.Character is not null =>
            "Abilities.StatusAppliedWhileStandingOn".Translate(("tileName", context.CurrentTileName)),
        _ => "",
    };

    string WithName(string key)
    {
        // Unlike the tile case above, a missing character is logged as an error here.
        if (context.Character is not { } character) return SwitchCaseUtils.LogErrorAndReturn("Unexpected, cannot find display name for character: null", "");
        var color = colors.GetColor(context.IsEnemyCharacter ? ColorsLibraryConsts.ENEMY_PARTY_200 : ColorsLibraryConsts.MY_PARTY_200);
        return key.Translate(("characterName", $"<color={color}><b>{character.DisplayName}</b></color>"));
    }
}
