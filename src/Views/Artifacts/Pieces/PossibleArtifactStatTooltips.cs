/*
 * Lists in a tooltip the stats that an artifact type can roll, as main stat or as sub-stats. Show
 * takes the type's possible modifiers from the creation data, turns them into stats, and puts
 * their linked names and icons into a translated text at the button.
 */
using Engine;
using Game.Characters;
using Game.Screens.Tooltips;
using Game.Wording;

using Infrastructure.Localization;

namespace Game.Artifacts.Pieces;

/// Shows the stats that artifacts of a type can have.
public sealed class PossibleArtifactStatTooltips(IArtifactDataProvider artifacts, IInfoTooltipManager tooltips)
{
    public void Show(SceneObject button, ArtifactType type, bool isPrimary)
    {
        var made = artifacts.GetArtifactCreationData(type);
        // Modifiers that share a stat are listed once. OfType also drops the nulls of modifiers
        // without a stat, so the cast to int below can't meet one.
        var stats = (isPrimary ? made.possiblePrimaryModifiers : made.possibleSubModifiers).Select(modifier => modifier.ToCharacterModifierType().ToStatType())
            .Distinct().OfType<CharacterStatType>();
        var names = stats.Select(stat => TooltipLink.To("baseStat", (int)stat, GameConsts.Characters.CharacterCard.StatToShortString(stat),
            GameConsts.InlineSprites.InlineFormat(GameConsts.InlineSprites.CharacterStatSpriteName(stat), spacePrefix: false)));
        tooltips.ShowTooltipUsingPayload(new(button, new()
        {
            Title = (isPrimary ? "HeroCard.Artifacts.PrimaryStat" : "HeroCard.Artifacts.SubStats").Translate(),
            Description = (isPrimary ? "HeroCard.Artifacts.PrimaryStatTooltipText" : "HeroCard.Artifacts.SubStatsTooltipText")
                .Translate(("artifactType", type.Translate()), ("stats", GameConsts.GeneralStrings.Commas(names))),
        }));
    }
}
