using Game.Battles.Control.Scripts;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Tutorials;

namespace Game.Battles.Hud;

/// The controls that lie over the board: what the player says through them, and what the battle shows in them.
public interface IBattleUI
{
    event Action? OnSkipTurn;
    event Action? OnSkipTutorial;
    event Action? OnDeleteCharacter;

    /// A listener returns whether the choice is accepted.
    event Func<CharacterAbility, bool>? OnAbilitySelected;

    /// The chosen ability is to be used without a target.
    event Action<CharacterAbility>? OnAbilityActivated;
    event Action? OnAutoBattleActivated;

    void SetStageName(string stageTitle);
    void ToggleUIElements(bool isIntro, bool isScripted, bool isAutoBattle, bool isBossBattle, bool canSkipTutorial, bool isPortalBattle);

    void ToggleUIElements(BattleInfo info, ScriptedBattleConfig? script) =>
        ToggleUIElements(info.IsIntroBattle, isScripted: script != null, isAutoBattle: false,
            info.IsBossBattle, script?.isSkipAllowed == true, info.IsPortalBattle);

    ValueTask AdjustCameraPositionToWave(BattleMapWaveData wave, bool shouldAnimate, CancellationToken cancellationToken);
    ValueTask ShowTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken);
    void SetBossTurnCounter(int turn);
    void SetBossDamageCounter(int damage);

    void UpdateBottomBar(bool shouldShowBar);
    void ShowCharacterInfoPanel(ICharacter character, bool isEnemy, bool didAlreadyAct);
    void ShowCharacterAbilities(ICharacter character, CharacterAbility? selectedAbility,
        IReadOnlyList<(CharacterAbility Ability, bool HasGuaranteedKill)> actionableAbilities);
    void ShowTileInfoPanel(BattleMapTileData tile);
    void HideDynamicHudElements(bool shouldHideCharacterInfo);

    /// The controls at which a tutorial can point.
    IClickableHudElement? SkipButton { get; }
    IClickableHudElement? AutoBattleButton { get; }
    IClickableHudElement? ClassDiagramPanel { get; }
    IClickableHudElement? GetAbilityItemAtIndex(int index);
    IClickableHudElement? GetCharacterInfoAbilityItemAtIndex(int index);

    /// With onClicked, nothing but this control can be touched until it is tapped. The board hides the hand again.
    void ShowTutorialHand(IClickableHudElement control, HandPositions handPosition, Action? onClicked = null);

    /// Tutorials switch off the tooltips of the abilities.
    void ToggleAbilityPickerTooltips(bool shouldEnable);
    void ToggleCharacterInfoPanelBlockingUi(bool isBlocked);
    void ToggleCameraPanEnabled(bool shouldEnable);
    void DismissTooltips();
}
