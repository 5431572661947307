/*
 * Turns a link in a text into the content of a tooltip. TryClickLink finds the link under the
 * current touch point, and TryParseLinkId splits its id into kind and value and looks up the texts
 * for that kind. A null result means that there is no tooltip to open, for example because the id
 * was refused with a logged error. Links to a character also give null, since they are answered by
 * an event instead.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Kit.Surfaces;
using Game.Missions;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Enums;
using Infrastructure.Localization;
using static Game.Wording.GameConsts;

namespace Game.Screens.Tooltips;

/// Finds the tooltips for links in texts. The id of a link consists of a type and a value, for example "status_Burn".
public sealed class InfoTooltipUtils(IGameStaticDataContainer content, StatusDurationTexts durationTexts, ArtifactTooltips artifacts,
    TouchDispatcher touchDispatcher)
    : IInfoTooltipUtils
{
    /// <summary>
    /// The arguments are id, rank, level and ascension, in this order. RequestCard raises it only
    /// if the first three are above zero.
    /// </summary>
    public event Action<int, int, int, int>? OnCharacterCardRequested;

    /// <summary>
    /// The offset is measured from the anchor of the owner, with y counted away from the owner, so
    /// the next card can be placed relative to the same object.
    /// </summary>
    public RichTextClickedEventArgs? TryClickLink(SceneObject tooltipOwnerTransform, Label label)
        => label.LinkUnder(touchDispatcher.Point) is { } id ? new(id, TooltipAnchor.Of(tooltipOwnerTransform).OffsetTo(touchDispatcher.Point)) : null;

    /// <summary>
    /// The source payload is optional context: it supplies the ability for "status" links and the
    /// footer images for "target" and "hits". Without it these parts stay empty.
    /// </summary>
    public ParsedLinkResult? TryParseLinkId(string linkId, InfoTooltipPayload? sourceTooltipPayload = null)
    {
        // Exactly two parts are accepted, so "status" and "status_Burn_2" are refused. Kinds that
        // ignore their value still need the underscore: "shield_" passes with an empty value.
        if (linkId.Split('_') is not [var kind, var value]) return Refuse($"Invalid link id: {linkId}");
        var source = sourceTooltipPayload?.Properties;
        // An unknown kind is no error here: its value becomes the title, with an empty
        // description. An artifact set whose id is not a number is looked up as -1.
        return kind switch
        {
            "status" => Status(value, source?.AuxiliaryData as CharacterAbility),
            "target" => Of<AbilityTargetingType>(
                type => new(AbilityDesc.GetTargetTypeTitle(type), AbilityDesc.GetTargetTypeDescription(type), source?.FooterLeftImage)),
            "rangeType" => Of<CharacterAbilityRangeType>(range => new(range.GetDisplayName(), range.GetDescription())),
            "hits" => new("Abilities.Hits".Translate(), "Abilities.HitsDescription".Translate(), source?.FooterRightImage),
            "damage" => new("General.Damage".Translate(), InfoTooltips.DAMAGE_DESCRIPTION,
                Icon(InlineSprites.Drawing(InlineSprites.SpriteName(GenericInlineTextSpriteType.Damage)))),
            "baseStat" => Of<CharacterStatType>(stat =>
                new(InfoTooltips.StatTooltipTitle(stat), InfoTooltips.StatTooltipDescription(stat), Icon(CharacterStatsConfig.GetStatSprite(stat)))),
            "characterRole" =>
                Of<CharacterRole>(role => new(InlineSprites.RoleSpriteName(role) + role.Translate(), InfoTooltips.CHARACTER_ROLE_DESCRIPTION(role))),
            "faction" => Of<CharacterFaction>(
                faction => new(InlineSprites.FactionSpriteName(faction) + faction.Translate(), InfoTooltips.FactionDescriptionWithGroup(faction))),
            "class" => Of<CharacterClasses>(name => new(InlineSprites.ClassSpriteName(name) + name.Translate(), InfoTooltips.ClassTooltipDescription(name))),
            "shield" => new(InfoTooltips.SHIELD, InfoTooltips.SHIELD_DESCRIPTION),
            "artifactType" => Of<ArtifactType>(type => new(InfoTooltips.ARTIFACT_TYPE(type), InfoTooltips.ArtifactTypeTooltipDescription(type))),
            "artifactSet" => artifacts.ForLink(int.TryParse(value, out var id) ? id : -1) ?? Refuse($"Can't find artifact set with id: {value}"),
            "artifactSetCount" => int.TryParse(value, out var count) ? new(InfoTooltips.SetOfCount(count), InfoTooltips.SetCountDescription(count)) : null,
            "artifactSubModifiers" => new(InlineSprites.HammerSpriteName + "HeroCard.Artifacts.Hammers".Translate(),
                "HeroCard.Artifacts.HammersDescription".Translate()),
            "bossType" => Of<BossType>(type => InfoTooltips.BossTypeTooltipData(type) is var (title, text) ? new(title, text) : null),
            "disadvantage" => new("HeroCard.Disadvantage".Translate(), "HeroCard.DisadvantageDescription".Translate()),
            "defaultSkill" => new("HeroCard.DefaultSkill".Translate(), "HeroCard.DefaultSkillDescription".Translate()),
            "trigger" => Of<BattleTiming>(
                timing => new(AbilityDesc.TimingName(timing), AbilityDesc.TimingTooltipDescription(timing), LeftHeaderTitle: AbilityDesc.TimingHeader()),
                error: "Invalid trigger timing in link id"),
            "characterById" => RequestCard(value),
            _ => new(value, ""),
        };

        // TryParse also accepts any number that fits the enum, so IsDefined is needed to refuse
        // numbers without a member. Names must match in upper and lower case.
        ParsedLinkResult? Of<T>(Func<T, ParsedLinkResult?> explain, string error = "Invalid link id") where T : struct, Enum
            => Enum.TryParse<T>(value, out var member) && Enum.IsDefined(member) ? explain(member) : Refuse($"{error}: {linkId}");
    }

    /// <summary>
    /// An unknown status is logged, but unlike the refused links it still gives a tooltip, with the
    /// raw name as its title.
    /// </summary>
    ParsedLinkResult Status(string name, CharacterAbility? source)
    {
        if (content.CharacterStatusesBaseData.GetStatus(name) is not { } status)
            return SwitchCaseUtils.LogErrorAndReturn<ParsedLinkResult>($"Unexpected, cannot find description for status with id: `{name}`", new(name, ""));
        // Both texts are empty if the source ability is null or does not apply this status.
        var (header, footer) = durationTexts.Describe(status, source);
        return new(status.LocalizedName, status.DescriptionWithSprites(), null, status.EffectType.Translate(), header, footer, status);
    }

    /// <summary>
    /// For example, "12-3-40-2" raises the event with id 12, rank 3, level 40 and ascension 2. A
    /// part that is no number counts as 0, which is accepted for the ascension only. With three or
    /// five parts nothing is raised.
    /// </summary>
    ParsedLinkResult? RequestCard(string value)
    {
        int[] numbers = [.. value.Split('-').Select(part => int.TryParse(part, out var number) ? number : 0)];
        if (numbers is [> 0 and var id, > 0 and var rank, > 0 and var level, var ascension]) OnCharacterCardRequested?.Invoke(id, rank, level, ascension);
        return null;
    }

    static IconPicture? Icon(string? name) => name is null ? null : new(name);

    /// <summary>
    /// Gives the switch arms a way to log and return null within one expression.
    /// </summary>
    static ParsedLinkResult? Refuse(string error) => SwitchCaseUtils.LogErrorAndReturn<ParsedLinkResult?>(error, null);
}
