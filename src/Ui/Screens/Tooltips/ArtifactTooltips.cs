using Engine.Drawing;
using Game.Artifacts;
using Game.Characters;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using static Game.Wording.GameConsts;

namespace Game.Screens.Tooltips;

/// What sets of artifacts tell of themselves.
public sealed class ArtifactTooltips(IArtifactDataProvider artifacts)
{
    /// An accessory that may come from any of these factions.
    public static InfoTooltipProperties ForFactions(ArtifactType type, Still? sprite, IEnumerable<CharacterFaction> factions) => new()
    {
        Title = $"{type.Translate()} {"HeroCard.Accessory".Translate()}",
        TitleImage = sprite,
        HeaderRightText = Rarity(ObjectRarity.Epic),
        Description = $"{"RovuvodeScreen.PossibleFactions".Translate()}: {string.Join(", ", factions.Select(faction => faction.Translate()))}.",
    };

    /// None where nobody knows its set.
    public InfoTooltipProperties? ForReward(PlayerReward reward)
    {
        if (artifacts.GetSetData(reward.ArtifactSetId) is not { } set) return null;
        return reward.ArtifactType == ArtifactType.RandomArtifact ? ForSet(set) : ForSet(set) with { HeaderLeftText = InfoTooltips.ARTIFACT_TYPE(reward.ArtifactType) };
    }

    public ParsedLinkResult? ForLink(int setId) => artifacts.GetSetData(setId) is { } set && ForSet(set) is var card
        ? new(card.Title, card.Description, card.TitleImage, card.HeaderLeftText, card.HeaderRightText)
        : null;

    /// With the other sets of its group, it stands for all of them.
    public InfoTooltipProperties ForSet(ArtifactSetData set, IReadOnlyCollection<ArtifactSetData>? group = null)
    {
        var (isAccessory, hasPieces) = (set.SetType == ArtifactSetType.Accessories, set.PieceCount > 1);
        var name = (group is null ? null : artifacts.GetSetGroupName(set.Id)) ?? set.LocalizedName;
        var bonus = isAccessory ? "HeroCard.Artifacts.Tooltips.AccessoryBonus" : "HeroCard.Artifacts.Tooltips.SetBonus";
        var factions = string.Join(", ", (group ?? []).Select(other => other.Faction?.Translate(wrapWithIconAndLink: true)).OfType<string>());
        return new()
        {
            Title = hasPieces ? $"{name} {"HeroCard.Artifacts.Tooltips.Set".Translate()}" : name,
            TitleImage = new IconPicture(set.Sprite),
            HeaderLeftText = (!isAccessory ? "HeroCard.Artifacts.Tooltips.ArtifactsSet" : hasPieces ? "HeroCard.Artifacts.Tooltips.AccessorySet" : "HeroCard.Accessory").Translate(),
            HeaderRightText = Rarity(set.Rarity),
            Description = $"{bonus.Translate()} {set.BonusStatus.DescriptionWithSprites()}",
            FooterLeftText = hasPieces ? TooltipLink.To("artifactSetCount", set.PieceCount, InfoTooltips.SetOfCount(set.PieceCount)) : "",
            FooterCenterText = factions == "" ? "" : "HeroCard.ArtifactGroupFooter.Applicable".Translate(("sets", factions)),
        };
    }

    static string Rarity(ObjectRarity rarity) => $"<style={rarity}>{rarity.Translate()}</style>";
}
