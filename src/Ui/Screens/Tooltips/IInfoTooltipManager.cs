/*
 * Access to the info tooltips for the rest of the user interface. The Show methods build a tooltip
 * where needed and request its display at once, while the Create methods only return a payload,
 * which appears when it is passed to ShowTooltipUsingPayload. DismissTooltip closes what was
 * shown.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Characters;
using Game.Rewards;
using static Game.Screens.Tooltips.InfoTooltipProperties;

namespace Game.Screens.Tooltips;

public interface IInfoTooltipManager
{
    void ShowTooltipUsingPayload(InfoTooltipPayload payload);
    void ShowTooltipForCharacterClass(ICharacter character, StaticSprite? icon, SceneObject ownerRectTransform);
    void ShowTooltipForCharacterFaction(CharacterFaction faction, StaticSprite? icon, SceneObject ownerRectTransform);

    /// <summary>
    /// The modifier receives the finished properties and returns those to show. subUID tells apart
    /// several tooltips of the same owner.
    /// </summary>
    void ShowForReward(PlayerReward reward, SceneObject rectTransform, StaticSprite? titleSprite, bool shouldShowAmount = false, object? subUID = null,
        Func<InfoTooltipProperties, InfoTooltipProperties>? tooltipPropertiesModifier = null);

    /// Creates the tooltip for a character stat. Without a custom title or description, the default texts of the stat are used.
    InfoTooltipPayload CreatePayloadForStat(CharacterStatType statType, StaticSprite? image, SceneObject rectTransform, string? customTooltipTitle = null,
        string? customTooltipDescription = null, IReadOnlyList<InfoTooltipListItem>? listItems = null, bool isDragon = false, Vector2 offset = default);

    /// <summary>
    /// Only creates the payload; the caller has to show it.
    /// </summary>
    InfoTooltipPayload CreatePayloadForClassDiagram(SceneObject parent, StaticSprite classDiagramImage);
    void DismissTooltip();
}
