using Game.Battles.Control.Scripts;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Tutorials;

namespace Game.Battles.Hud;

/// The controls over the board: receives the player's input and shows the battle's state.
public interface IBattleUI
{
    event Action? OnSkipTurn;
    event Action? OnSkipTutorial;
    event Action? OnDeleteCharacter;

    /// Raised when the player clicks an ability. The ability is only marked as selected if the listener returns true.
    event Func<CharacterAbility, bool>? OnAbilitySelected;

    /// Raised when the selected ability is to be used without a target.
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

    /// The button that skips a turn, for tutorials that point at it.
    ITutorialClickTarget? SkipButton { get; }
    ITutorialClickTarget? AutoBattleButton { get; }
    ITutorialClickTarget? ClassDiagramPanel { get; }
    ITutorialClickTarget? GetAbilityItemAtIndex(int index);
    ITutorialClickTarget? GetCharacterInfoAbilityItemAtIndex(int index);

    /// Points the tutorial's hand at a control. With onClicked, blocks everything else until the control is clicked.
    void ShowTutorialHand(ITutorialClickTarget control, HandPositions handPosition, Action? onClicked = null);

    /// Enables or disables the tooltips of abilities in battle. Tutorials disable them.
    void ToggleAbilityPickerTooltips(bool shouldEnable);
    void ToggleCharacterInfoPanelBlockingUi(bool isBlocked);
    void ToggleCameraPanEnabled(bool shouldEnable);
    void DismissTooltips();
}
