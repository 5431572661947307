using Engine;
using Engine.Typography;
using Game.Battles.Hud.Abilities;
using Game.Battles.Hud.Info;
using Game.Battles.Map;
using Game.Characters;
using Game.Characters.Abilities;

namespace Game.Battles.Hud;

/// The part of the battle's HUD with the panel below the board. The panel shows either a character, a dragon, a tile or the party.
partial class BattleUI
{
    /// The selected character in the intro battle, which has no panels and only plays a sound for it.
    ICharacter? chosenInIntro;

    public event Action? OnSkipTurn, OnDeleteCharacter;
    public event Func<CharacterAbility, bool>? OnAbilitySelected;
    public event Action<CharacterAbility>? OnAbilityActivated;

    public required BattleCharacterInfoPanel BattleCharacterInfoPanel { get; init; }
    public required BattleDragonInfoPanel battleDragonInfoPanel { get; init; }
    public required BattleTileInfoPanel battleTileInfoPanel { get; init; }
    public required PartyOverview partyOverview { get; init; }
    public required BattleBottomContainer battleBottomContainer { get; init; }
    public required AbilitySelectionPanel abilitySelectionPanel { get; init; }
    public required BattleAbilityInfoPanel abilityInfoPanel { get; init; }
    public required BattleUserInputListener inputListener { get; init; }

    /// The text below the party on the battle's screen: a hint for the player, or whose turn it is.
    public required SceneObject hint { get; init; }
    public required Label turnLabel { get; init; }

    public void UpdateBottomBar(bool shouldShowBar)
    {
        battleBottomContainer.Object.SetActive(shouldShowBar);
        battleBottomContainer.SkipButton.Object.SetActive(!isIntro);
        if (shouldShowBar && application.IsPaused) pauseDialogContainer.PauseBattle(true);      // the player's turn has begun while the window is minimised
        FillEmptyRoom();
    }

    public void ShowCharacterInfoPanel(ICharacter character, bool isEnemy, bool didAlreadyAct)
    {
        if (isIntro)
        {
            if (character != chosenInIntro) audioManager.PlayRawClip(BattleCharacterInfoPanelBase.SoundOfChoice(isEnemy, didAlreadyAct));
            chosenInIntro = character;
            return;
        }
        if (character.IsDragon) battleDragonInfoPanel.Init(character, isEnemy);
        else BattleCharacterInfoPanel.Init(character, isEnemy, didAlreadyAct);
        KeepOnly(character.IsDragon ? battleDragonInfoPanel : BattleCharacterInfoPanel);
    }

    public void ShowTileInfoPanel(BattleMapTileData tile)
    {
        if (isIntro) return;
        battleTileInfoPanel.Init(tile, isPortal: battle.BattleMapManager.GetCharacterOnTile(tile.Position) is { IsInteractable: false });
        KeepOnly(battleTileInfoPanel);
    }

    /// Shows the abilities that the acting character can use now, so that the player selects one. They replace the list in the character's info panel, whose
    /// button for removing him from the battle is hidden, too.
    public void ShowCharacterAbilities(ICharacter character, CharacterAbility? selectedAbility,
        IReadOnlyList<(CharacterAbility Ability, bool HasGuaranteedKill)> actionableAbilities)
    {
        BattleCharacterInfoPanel.Abilities.Object.SetActive(false);
        BattleCharacterInfoPanel.deleteButton.Object.SetActive(false);
        battleBottomContainer.UpdateState(isAbilityDisplayed: true);
        abilitySelectionPanel.Init(character, selectedAbility, AbilitySelectionPanel.PanelType.Picker,
            actionableAbilities: actionableAbilities, forceReInit: true);
        abilityInfoPanel.Init(selectedAbility);
        battleBottomContainer.HighlightSkipButton(battle.BattleState.ActingTeamTurnCharacters.Count == 1
            && !actionableAbilities.Any(other => other.Ability == selectedAbility));
    }

    public void HideDynamicHudElements(bool shouldHideCharacterInfo)
    {
        battleBottomContainer.Object.SetActive(false);
        battleTileInfoPanel.Object.SetActive(false);
        if (shouldHideCharacterInfo) chosenInIntro = null;
        if (shouldHideCharacterInfo) KeepOnly(null);
        else FillEmptyRoom();
    }

    void ConnectPanel()
    {
        battleBottomContainer.OnSkipTurnRequested += () => OnSkipTurn?.Invoke();
        BattleCharacterInfoPanel.OnDeleteButtonClicked += () => OnDeleteCharacter?.Invoke();
        abilitySelectionPanel.OnAbilityActivated += ability => OnAbilityActivated?.Invoke(ability);
        abilitySelectionPanel.OnAbilitySelected += ability => OnAbilitySelected?.Invoke(ability) == true;
        partyOverview.OnHeroClicked += hero =>
        {
            if (battleBottomContainer.IsOn) inputListener.ClickTile(battle.BattleMapManager.GetCharacterPositions(hero).Origin);
        };
    }

    void KeepOnly(Component? shown)
    {
        foreach (var panel in (ReadOnlySpan<Component>)[BattleCharacterInfoPanel, battleDragonInfoPanel, battleTileInfoPanel])
            if (panel != shown) panel.Object.SetActive(false);
        FillEmptyRoom();
    }

    void FillEmptyRoom()
    {
        var isEmpty = !BattleCharacterInfoPanel.IsOn && !battleDragonInfoPanel.IsOn && !battleTileInfoPanel.IsOn;
        partyOverview.Object.SetActive(isEmpty);
        RefreshHint();
        turnLabel.Object.SetActive(isEmpty && !battleBottomContainer.IsOn);
    }

    /// Hides the hint that a hero should be selected during tutorials, which have their own texts.
    void RefreshHint() => hint.SetActive(partyOverview.Object.ActiveSelf && !isScripted);
}
