using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Auras;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Stages;
using Game.StaticData.Icons;
using Game.Wording;
using Infrastructure.Wiring;

namespace Game.Dragons;

/// An aura: the stat that it increases and by how much, its condition, and the rank that unlocks it. A click explains it.
public sealed class AuraDisplayItemView : Component
{
    [Inject] readonly IAurasTooltipProvider auras = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;

    /// <summary>
    /// Null before the first Init and for an aura without a stat; a click then does nothing.
    /// </summary>
    Func<InfoTooltipPayload>? tooltip;

    public required Button button { get; init; }
    public required SpriteGraphic auraImage { get; init; }
    public required Label valueText { get; init; }
    public required SpriteGraphic conditionImage { get; init; }
    public required SceneObject lockedOverlay { get; init; }
    public required Label lockedLevelText { get; init; }

    public static AuraDisplayItemView Build(ISceneElement parent)
    {
        var tile = parent.Paint(new HeroCellFrame(Palette.Purple, HasFoot: false)).Center(140, 120);
        var image = tile.Icon("star", 78).Top(y: 4);
        var value = tile.Text("", TextStyles.Bright(26)).AutoSize(16).Bottom(128, 38, y: 6);
        var locked = tile.Child("Locked").Fill();
        locked.Icon("lock", 40).TopLeft(x: 2, y: 40);
        return tile.Object.Add(new AuraDisplayItemView
        {
            button = tile.Clickable(),
            auraImage = image,
            valueText = value,
            conditionImage = tile.Icon("star", 44).TopRight(x: 8, y: -8),
            lockedOverlay = locked,
            lockedLevelText = locked.Icon("star", 50).TopLeft(x: -4, y: -8).Text("", TextStyles.Bright(24)).Fill().Move(y: -2),
        });
    }

    /// Shows an aura of a character. Without a character, the aura is never shown as locked. auraModifier is the factor for its strength. The tooltip can
    /// also say that the aura has no effect here, and show its highest value.
    public void Init(ICharacter? character, CharacterAura aura, bool shouldShowApplicableFooter, float auraModifier, bool shouldShowMaxValue)
    {
        // Either can be null: the stat if the modifier's type has none, the badge if the condition
        // has no icon.
        var (stat, badge) = (aura.Modifier.ModifierType.ToStatType(), ConditionIcon(aura.Condition));
        valueText.Text = $"+{GameConsts.AbilityDesc.Modifiers.GetValueTextForModifier(aura.Modifier, null, auraModifier, decimalPlaces: 2)}";
        if (auraImage.Object.SetActiveState(stat is not null)) auraImage.Show(new AuraIconPicture(stat!.Value));
        // A condition is only shown next to a stat icon, never alone.
        if (conditionImage.Object.SetActiveState(stat is not null && badge is not null)) conditionImage.ShowIcon(badge!);
        // The tile turns grey exactly when the lock is visible, so both are set from one result.
        // The graphic is the frame that Build painted on this same object.
        Object.Get<SpriteGraphic>()!.Grey(lockedOverlay.SetActiveState(stat is not null && character is not null && aura.IsLocked(character)));
        lockedLevelText.Text = $"{aura.UnlockAtRank}";
        // The payload is made at the click and not here, so it is only built when needed. The
        // function keeps this call's arguments until the next Init replaces it.
        tooltip = stat is null ? null : () => auras.GetPayloadForAura(aura, character, auraModifier,
            new IconPicture(CharacterStatsConfig.GetStatSprite(stat.Value) ?? "star"), Object, shouldShowApplicableFooter, shouldShowMaxValue);
    }

    /// <summary>
    /// The handler is added once and reads the field at each click, so repeated Init calls don't
    /// add up handlers.
    /// </summary>
    protected override void OnCreate() => button.Clicked += () =>
    {
        if (tooltip is not null) tooltips.ShowTooltipUsingPayload(tooltip());
    };

    /// <summary>
    /// A game mode other than All takes precedence over a battle rule. With All, a faction rule
    /// gives its faction's icon; other rules and a null condition give null.
    /// </summary>
    static string? ConditionIcon(CharacterAuraCondition? condition) => condition switch
    {
        { GameMode: not AuraGameModeCondition.All and var mode } => IconNameConverter.FromInlineSprite(GameConsts.InlineSprites.AuraGameModeSpriteName(mode)),
        { BattleRule: { Type: BattleRuleType.Faction } rule } => CharacterFactionIcons.GetIcon(rule.Faction),
        _ => null,
    };
}
