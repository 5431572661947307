/*
 * Builds the tooltips for artifacts, accessories and their sets. ForReward chooses the form by how
 * much is known: ForArtifact for a piece with rolled stats, ForPieceOf for a known type, and
 * ForSet if the type is random. ForPieceOf mostly takes the result of ForSet and replaces the left
 * header. Only methods that look up a set or a group name need the provider, so the others are
 * static. The helpers at the end return an empty text where a footer doesn't apply.
 */
using Engine.Drawing;
using Game.Artifacts;
using Game.Characters;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Widgets.Artifacts;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using static Game.Wording.GameConsts;

namespace Game.Screens.Tooltips;

public sealed class ArtifactTooltips(IArtifactDataProvider artifacts)
{
    /// Creates the tooltip with the ranks and sets of the artifacts that a dungeon level or a workshop job can give. With isAccessories, it is about
    /// accessories.
    public static InfoTooltipProperties CreateTooltipPossibleSets(string rankOptions, IEnumerable<ArtifactSetData> sets, bool isAccessories) => new()
    {
        Title = GameConsts.Artifacts.Tooltips.PossibleSetsTitle(rankOptions, isAccessories),
        TitleImage = new IconPicture(isAccessories ? "ring" : "chestplate"),
        Description = GameConsts.Artifacts.Tooltips.PossibleSetsContent(sets, isAccessories),
    };

    /// <summary>
    /// The hammer is part of the title text as an inline sprite, so no TitleImage is set.
    /// </summary>
    public static InfoTooltipProperties ForHammers() => new()
    {
        Title = InlineSprites.HammerSpriteName + "HeroCard.Artifacts.Hammers".Translate(),
        Description = "HeroCard.Artifacts.HammersDescription".Translate(),
    };

    /// Creates the tooltip for an accessory in a list of possible rewards, which can belong to any of these factions.
    public static InfoTooltipProperties CreateFactionGroupAccessoryTooltipProperties(ArtifactType type, StaticSprite? sprite,
        IEnumerable<CharacterFaction> factions)
        => new()
        {
            Title = AccessoryOf(type),
            TitleImage = sprite,
            HeaderRightText = Rarity(ObjectRarity.Epic),
            Description =
                Sentence($"{"RovuvodeScreen.PossibleFactions".Translate().With(':')} {GeneralStrings.Commas(factions.Select(faction => faction.Translate()))}"),
        };

    /// The tooltip for an artifact that is a reward. Null if the artifact set is unknown.
    public InfoTooltipProperties? ForReward(PlayerReward reward)
    {
        if (artifacts.GetSetData(reward.ArtifactSetId) is not { } set) return null;
        // The pattern also rules out a missing artifact. One without a primary modifier is treated
        // like a reward that hasn't been rolled, since ForArtifact can't describe it.
        if (reward.persistedArtifact is { primaryModifier: not null } rolled) return ForArtifact(rolled, set);
        var tooltipProperties = reward.ArtifactType == ArtifactType.RandomArtifact ? ForSet(set) : ForPieceOf(set, reward.ArtifactType);
        // Neither ForSet nor ForPieceOf fills the right footer, so adding the range of extra stats
        // here replaces nothing.
        return tooltipProperties with { FooterRightText = Hammers(reward.ArtifactExtraSubModifiers, reward.ArtifactMaxExtraSubModifiers) };
    }

    /// The stats of an artifact and the bonus of its set.
    public static InfoTooltipProperties ForArtifact(ArtifactInstanceData artifact, ArtifactSetData set)
    {
        // The primary modifier must not be null. ForReward checks this; other callers have to do
        // it themselves.
        var lines = new List<string> { Sentence($"{"HeroCard.Artifacts.Tooltips.PrimaryStat".Translate()} {Describe(artifact.primaryModifier!)}") };
        if (artifact.subModifiers is { Count: > 0 })
            lines.Add(Sentence($"{"HeroCard.Artifacts.Tooltips.SubStats".Translate()} {GeneralStrings.Commas(artifact.MergedSubModifiers.Select(Describe))}"));
        // A set with a PieceCount of 1 gets this bonus line, but neither a link to the set nor a
        // piece count, which both need at least 2. With 0, the bonus is left out too.
        if (set.PieceCount > 0) lines.Add($"{BonusName(set)} {set.BonusStatus.DescriptionWithSprites(shouldAddLink: false)}");
        return new()
        {
            Title = $"{artifact.artifactType.Translate()} ({"General.Rank".Translate()} {artifact.rank})",
            TitleImage = ArtifactPictures.Of(artifact.artifactType, set).Signed,
            HeaderLeftText = set.PieceCount < 2
                ? set.LocalizedName : TooltipLink.To("artifactSet", set.Id, GameConsts.Artifacts.AddSetPostfix(set.LocalizedName, ArtifactSetType.Artifacts)),
            HeaderRightText = Rarity(set.Rarity),
            Description = string.Join("\n\n", lines),
            FooterLeftText = PieceCount(set),
            FooterRightText = Hammers(artifact.ExtraSubModifiers, null),
        };
    }

    /// <summary>
    /// The second pattern always matches and only gives the tooltip a name, so the result is null
    /// just for an unknown set. The footers aren't passed on.
    /// </summary>
    public ParsedLinkResult? ForLink(int setId) => artifacts.GetSetData(setId) is { } set && ForSet(set) is var tooltipProperties
        ? new(tooltipProperties.Title, tooltipProperties.Description, tooltipProperties.TitleImage, tooltipProperties.HeaderLeftText,
            tooltipProperties.HeaderRightText)
        : null;

    /// The tooltip for an artifact set. With a group, which consists of sets that differ only in their faction, it describes all sets of the group.
    public InfoTooltipProperties ForSet(ArtifactSetData set, IReadOnlyCollection<ArtifactSetData>? group = null)
    {
        var (isAccessory, hasPieces) = (set.SetType == ArtifactSetType.Accessories, set.PieceCount > 1);
        // The group name is looked up only if a group is given, and the name of the set itself is
        // used if there is none.
        var name = (group is null ? null : artifacts.GetSetGroupName(set.Id)) ?? set.LocalizedName;
        // Sets without a faction are dropped from the list. Without a group the text is empty,
        // which also leaves the center footer empty.
        var factions = GeneralStrings.Commas((group ?? []).Select(other => other.Faction?.Translate(wrapWithIconAndLink: true)).OfType<string>());
        // The left header has three cases: artifact sets, accessory sets of at least 2 pieces, and
        // single accessories. Only the first two can get the postfix in the title, and an artifact
        // set needs 2 pieces for it as well.
        return new()
        {
            Title = hasPieces ? GameConsts.Artifacts.AddSetPostfix(name, ArtifactSetType.Artifacts) : name,
            TitleImage = new IconPicture(set.Sprite),
            HeaderLeftText = (!isAccessory ? "HeroCard.Artifacts.Tooltips.ArtifactsSet"
                : hasPieces ? "HeroCard.Artifacts.Tooltips.AccessorySet"
                : "HeroCard.Artifacts.Tooltips.Accessory").Translate(),
            HeaderRightText = Rarity(set.Rarity),
            Description = set.HasSetBonus ? $"{BonusName(set)} {set.BonusStatus.DescriptionWithSprites()}" : "",
            FooterLeftText = PieceCount(set),
            FooterCenterText = factions == "" ? "" : "HeroCard.ArtifactGroupFooter.Applicable".Translate(("sets", factions)),
        };
    }

    /// The tooltip for an artifact of a set. For accessories without a set bonus, it only contains the name.
    InfoTooltipProperties ForPieceOf(ArtifactSetData set, ArtifactType type)
    {
        // Artifacts keep the title and bonus of their set; only the left header names the type of
        // the piece.
        if (set.SetType == ArtifactSetType.Artifacts) return ForSet(set) with { HeaderLeftText = InfoTooltips.ARTIFACT_TYPE(type) };
        var kind = AccessoryOf(type);
        // A single accessory with a PieceCount of 1 still uses the set tooltip. Only at 0 is the
        // title composed from the names of the set and the type, with the picture of the piece
        // instead of that of the set.
        return set.PieceCount > 0 ? ForSet(set) with { HeaderLeftText = kind } : new()
        {
            Title = "Consumables.ArtifactSet.Name".Translate(("setName", set.LocalizedName), ("artifactType", type.Translate())),
            TitleImage = ArtifactPictures.Of(type, set).Signed,
            HeaderLeftText = kind,
            HeaderRightText = Rarity(set.Rarity),
        };
    }

    /// <summary>
    /// Passes the text through a translated phrase, so that each language determines the form of a
    /// sentence.
    /// </summary>
    static string Sentence(string text) => "Phrases.Sentence".Translate(("text", text));
    static string AccessoryOf(ArtifactType type) => "HeroCard.AccessoryOfType".Translate(("type", type.Translate()));

    static string Describe(CharacterModifier modifier)
        => GameConsts.AbilityDesc.Modifiers.GetModifierDescription(modifier, showInlineSprites: false, shouldAddLink: false, decimalPlaces: 0);

    static string BonusName(ArtifactSetData set)
        => (set.SetType == ArtifactSetType.Accessories ? "HeroCard.Artifacts.Tooltips.AccessoryBonus" : "HeroCard.Artifacts.Tooltips.SetBonus").Translate();

    /// <summary>
    /// The count is both the shown number and the value of the link, so a set of 4 links to the
    /// explanation for 4 pieces.
    /// </summary>
    static string PieceCount(ArtifactSetData set)
        => set.PieceCount < 2 ? "" : TooltipLink.To("artifactSetCount", set.PieceCount, InfoTooltips.SetOfCount(set.PieceCount));

    /// The number of an artifact's additional stats, or the range of that number. Empty if there are none.
    static string Hammers(int least, int? most)
    {
        // The pattern "null or 0" belongs to most alone. So 0 without a maximum gives no text, but
        // 0 with a maximum of 2 gives "0-2". A least value of 2 gives "2" if the maximum is
        // missing or also 2, and 1 with a maximum of 3 gives "1-3".
        if (least == 0 && most is null or 0) return "";
        var count = most is null || most == least ? $"{least}" : $"{least}-{most}";
        return TooltipLink.To("artifactSubModifiers", count, count, InlineSprites.HammerSpriteName);
    }

    /// <summary>
    /// The name of the enum value, such as Epic, serves as the name of the text style, so renaming
    /// a value also changes which style is requested.
    /// </summary>
    static string Rarity(ObjectRarity rarity) => $"<style={rarity}>{rarity.Translate()}</style>";
}
