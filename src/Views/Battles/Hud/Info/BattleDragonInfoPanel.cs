using Engine;
using Engine.Building;
using Game.Battles.Auras;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.StaticData.Icons;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Info;

/// A dragon, and what it does for its side by being there.
public sealed class BattleDragonInfoPanel(BattleCharacterInfoPanelBase.Parts parts) : BattleCharacterInfoPanelBase(parts)
{
    [Inject] readonly IAurasTooltipProvider aurasTooltipProvider = null!;

    public required SceneObject aurasDisplayView { get; init; }

    public void Init(ICharacter character, bool isEnemy)
    {
        InternalInit(character, isEnemy, didAlreadyAct: false);
        aurasDisplayView.Clear();
        foreach (var aura in character.ContextData.CharacterAuras) Show(aura, character);
    }

    void Show(CharacterAura aura, ICharacter dragon)
    {
        var stat = aura.Modifier.ModifierType.ToStatType();
        var icon = (stat == null ? null : CharacterStatsConfig.GetStatSprite(stat.Value)) ?? "star";
        var button = aurasDisplayView.ActionButton(AurasTooltipProvider.GetTitle(stat), Palette.Purple, textSize: 21, icon).Center(200, 50);
        button.Clicked += () => InfoTooltipManager.ShowTooltipUsingPayload(
            aurasTooltipProvider.GetPayloadForAura(aura, dragon, dragon.AuraModifier, button.Icon.Picture, button.Object, shouldShowMaxValue: true));
    }
}
