/*
 * Turns classes, factions, rewards and stats into tooltip payloads and passes those to be
 * displayed to the controller. All Show methods end in ShowTooltipUsingPayload, so that is the
 * place for anything that concerns each tooltip. The class keeps no record of the current tooltip:
 * order and closing are up to the controller.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Characters;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Waiting;
using static Game.Screens.Tooltips.InfoTooltipProperties;
using static Game.Wording.GameConsts;

namespace Game.Screens.Tooltips;

public sealed class InfoTooltipManager(IInfoTooltipUIController controller, RewardTooltips rewards) : IInfoTooltipManager
{
    /// <summary>
    /// Replaces the default width of 380. InfoTooltipContent still limits it to the stage less a
    /// margin of 8 on both sides, so a stage 480 wide gives 464.
    /// </summary>
    const int CLASS_DIAGRAM_TOOLTIP_WIDTH = 500;

    /// <summary>
    /// Doesn't wait for the tooltip to open. The controller may first have to wait until the
    /// previous one is closed, so callers can't rely on it being visible on return.
    /// </summary>
    public void ShowTooltipUsingPayload(InfoTooltipPayload payload) => controller.Show(payload).Forget();

    public void DismissTooltip() => controller.Close();

    /// <summary>
    /// Needs the whole character and not just its class, because the title also names the role and
    /// the description is made for this character.
    /// </summary>
    public void ShowTooltipForCharacterClass(ICharacter character, StaticSprite? icon, SceneObject ownerRectTransform)
        => ShowTooltipUsingPayload(new(ownerRectTransform, new()
        {
            Title = $"{character.ClassId.Translate()} / {character.Role.Translate()}",
            Description = InfoTooltips.CharacterClassDescriptionTooltip(character),
            TitleImage = icon,
        }));

    public void ShowTooltipForCharacterFaction(CharacterFaction faction, StaticSprite? icon, SceneObject ownerRectTransform)
    {
        // An enum variable can hold a number without a named member. Such a value has no texts, so
        // it is logged and no tooltip appears. The value is part of the log key: 99 gives
        // "99.missing.info", separate from other unknown factions.
        if (!Enum.IsDefined(faction))
        {
            VududuzLogger.LogReportedErrorOnce("Trying to show tooltip for faction without valid faction-info!", $"{faction}.missing.info");
            return;
        }
        ShowTooltipUsingPayload(new(ownerRectTransform, new()
        {
            Title = "General.NamedFaction".Translate(("faction", faction.Translate())),
            Description = InfoTooltips.FactionDescriptionWithGroup(faction),
            TitleImage = icon,
        }));
    }

    public void ShowForReward(PlayerReward reward, SceneObject rectTransform, StaticSprite? titleSprite, bool shouldShowAmount = false, object? subUID = null,
        Func<InfoTooltipProperties, InfoTooltipProperties>? tooltipPropertiesModifier = null)
    {
        // Rewards without an explanation show nothing, and the modifier isn't called for them.
        if (rewards.Explain(reward, titleSprite, shouldShowAmount) is not { } tooltipProperties) return;
        // Set before the modifier runs, so the modifier sees subUID and its result has the last
        // word. The copy leaves the properties returned by Explain unchanged.
        tooltipProperties = tooltipProperties with { SubUID = subUID };
        // Artifact rewards keep their own properties; a modifier passed with one has no effect.
        if (tooltipPropertiesModifier is not null && !reward.IsArtifactReward) tooltipProperties = tooltipPropertiesModifier(tooltipProperties);
        ShowTooltipUsingPayload(new(rectTransform, tooltipProperties));
    }

    /// <summary>
    /// Only null selects a default text; an empty string is kept and leaves that part out. isDragon
    /// matters just for the default description, so it has no effect together with a custom one.
    /// </summary>
    public InfoTooltipPayload CreatePayloadForStat(CharacterStatType statType, StaticSprite? image, SceneObject rectTransform,
        string? customTooltipTitle = null,
        string? customTooltipDescription = null, IReadOnlyList<InfoTooltipListItem>? listItems = null, bool isDragon = false, Vector2 offset = default)
        => new(rectTransform, new()
        {
            Title = customTooltipTitle ?? InfoTooltips.StatTooltipTitle(statType),
            Description = customTooltipDescription ?? InfoTooltips.StatTooltipDescription(statType, isDragon),
            TitleImage = image,
            ListItems = listItems,
            PositionOffset = offset,
        });

    /// <summary>
    /// The diagram goes into TopImage, above the title, since TitleImage would only show it as a
    /// small icon beside it.
    /// </summary>
    public InfoTooltipPayload CreatePayloadForClassDiagram(SceneObject parent, StaticSprite classDiagramImage) => new(parent, new()
    {
        Title = "General.Class".Translate(),
        Description = InfoTooltips.CLASS_DIAGRAM_DESCRIPTION,
        TopImage = classDiagramImage,
        WidthOverride = CLASS_DIAGRAM_TOOLTIP_WIDTH,
    });
}
