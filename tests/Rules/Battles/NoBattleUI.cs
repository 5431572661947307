/*
 * Implements the battle's UI interface without a screen, so that tests can run code that needs a
 * UI. Methods do nothing, asynchronous ones finish at once, and lookups of controls return null.
 * Events drop their handlers. A test class such as Pupil derives from it and overrides just the
 * virtual members that it cares about.
 */
using Game.Battles.Hud;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Tutorials;

namespace Tests.Battles;

/// Shows nothing, and never receives input.
public class NoBattleUI : IBattleUI
{
    /// <summary>
    /// Empty accessors throw handlers away, so nothing is stored and nothing can be raised from
    /// here. A derived class that wants to raise an event has to override it with its own storage,
    /// as Pupil does for OnSkipTurn.
    /// </summary>
    public virtual event Action? OnSkipTurn { add { } remove { } }
    public virtual event Action? OnSkipTutorial { add { } remove { } }
    public virtual event Action? OnDeleteCharacter { add { } remove { } }
    public virtual event Func<CharacterAbility, bool>? OnAbilitySelected { add { } remove { } }
    public virtual event Action<CharacterAbility>? OnAbilityActivated { add { } remove { } }
    public virtual event Action? OnAutoBattleActivated { add { } remove { } }

    public virtual ITutorialClickTarget? SkipButton => null;
    public virtual ITutorialClickTarget? AutoBattleButton => null;
    public virtual ITutorialClickTarget? ClassDiagramPanel => null;

    public void SetStageName(string stageTitle) { }
    public void ToggleUIElements(bool isIntro, bool isScripted, bool isAutoBattle, bool isBossBattle, bool canSkipTutorial, bool isPortalBattle) { }
    /// <summary>
    /// A default ValueTask is already completed, so a battle that awaits the camera or an
    /// announcement goes on without waiting for a frame.
    /// </summary>
    public ValueTask AdjustCameraPositionToWave(BattleMapWaveData wave, bool shouldAnimate, CancellationToken cancellationToken) => default;
    public ValueTask ShowTurnAnnouncement(bool isEnemyTurn, CancellationToken cancellationToken) => default;
    public void SetBossTurnCounter(int turn) { }
    public void SetBossDamageCounter(int damage) { }
    public void UpdateBottomBar(bool shouldShowBar) { }
    public virtual void ShowCharacterInfoPanel(ICharacter character, bool isEnemy, bool didAlreadyAct) { }
    public void ShowCharacterAbilities(ICharacter character, CharacterAbility? selectedAbility, IReadOnlyList<(CharacterAbility Ability, bool HasGuaranteedKill)> actionableAbilities) { }
    public virtual void ShowTileInfoPanel(BattleMapTileData tile) { }
    public virtual void HideDynamicHudElements(bool shouldHideCharacterInfo) { }
    public virtual ITutorialClickTarget? GetAbilityItemAtIndex(int index) => null;
    public virtual ITutorialClickTarget? GetCharacterInfoAbilityItemAtIndex(int index) => null;
    public virtual void ShowTutorialHand(ITutorialClickTarget control, HandPositions handPosition, Action? onClicked) { }
    public void ToggleAbilityPickerTooltips(bool shouldEnable) { }
    public void ToggleCharacterInfoPanelBlockingUi(bool isBlocked) { }
    public void ToggleCameraPanEnabled(bool shouldEnable) { }
    public void DismissTooltips() { }
}
