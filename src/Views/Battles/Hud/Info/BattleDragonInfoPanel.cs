using Game.Characters;
using Game.Dragons;

namespace Game.Battles.Hud.Info;

/// The panel in a battle with the details of a dragon, including the auras that strengthen its team.
public sealed class BattleDragonInfoPanel(BattleCharacterInfoPanelBase.Parts parts) : BattleCharacterInfoPanelBase(parts)
{
    public required AurasDisplayView aurasDisplayView { get; init; }

    public void Init(ICharacter character, bool isEnemy)
    {
        InternalInit(character, isEnemy, didAlreadyAct: false);
        aurasDisplayView.Setup(character, shouldShowMaxValues: true, shouldHideLockedAuras: true);
    }
}
