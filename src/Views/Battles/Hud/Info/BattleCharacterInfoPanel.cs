/*
 * Adds to the shared character panel what only heroes and enemies need: shields, traits, complete
 * artifact sets and a button to remove a character. Init lets the base class set up the character
 * first, then fills these extras from the character and the battle state. The remove button only
 * raises OnDeleteButtonClicked, so a subscriber has to do the removal.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Artifacts;
using Game.Battles.Board.Items;
using Game.Battles.Hud.Abilities;
using Game.Battles.States;
using Game.Characters;
using Infrastructure.Formatting;
using Infrastructure.Wiring;

namespace Game.Battles.Hud.Info;

/// The panel for a hero or an enemy, with everything that affects him.
public sealed class BattleCharacterInfoPanel(BattleCharacterInfoPanelBase.Parts parts) : BattleCharacterInfoPanelBase(parts)
{
    [Inject] readonly IPlayerArtifactsManager playerArtifactsManager = null!;
    [Inject] readonly IArtifactDataProvider artifactDataProvider = null!;
    [Inject] readonly IBattleState battleState = null!;

    public event Action? OnDeleteButtonClicked;

    public required SceneObject shieldsContainer { get; init; }
    public required Label shieldsValueText { get; init; }
    public required SceneObject artifactSetItems { get; init; }
    public required AbilitySelectionPanel traitSelectionPanel { get; init; }
    public required Button deleteButton { get; init; }
    public required SceneObject tutorialBlockingPanel { get; init; }

    public void Init(ICharacter character, bool isEnemy, bool didAlreadyAct, bool isSilent = false)
    {
        InternalInit(character, isEnemy, didAlreadyAct, isSilent);
        var mayBeSentAway = character.IsThingOrMinion || battleState.IsCharacterAllowedForDeletionRegardlessOfType(character);
        // An enemy or an extra character never gets the button, even if he is a minion. An
        // ordinary hero gets it only if the battle state allows his deletion.
        deleteButton.Object.SetActive(!isEnemy && mayBeSentAway && !battleState.IsExtraCharacter(character));
        shieldsContainer.SetActive(character.CurrShields > 0);
        shieldsValueText.Text = character.CurrShields.ToGameString();
        traitSelectionPanel.Init(character, selectedAbility: null, AbilitySelectionPanel.PanelType.BattleViewOnly,
            specificAbilities: character.ContextData.AllCharacterTraits);
        // The panel is reused for one character after another, so without this the icons of
        // earlier sets would pile up.
        artifactSetItems.Clear();
        ShowArtifactSets(character);
    }

    public void ToggleTutorialBlockingUI(bool isEnabled) => tutorialBlockingPanel.SetActive(isEnabled);
    /// <summary>
    /// Looks in the ability panel of the base class, not among the traits.
    /// </summary>
    public AbilitySelectionItem? GetCharacterInfoAbilityItemAtIndex(int index) => Abilities.GetItemAtIndex(index);

    protected override void OnCreate()
    {
        // The base class connects the click on the portrait here.
        base.OnCreate();
        deleteButton.Clicked += () => OnDeleteButtonClicked?.Invoke();
    }

    /// Shows the complete artifact sets. A set that is worn twice is shown twice.
    void ShowArtifactSets(ICharacter character)
    {
        List<(int SetId, int Count)> sets = [];
        ArtifactUtils.GetArtifactSets(character, artifactDataProvider, playerArtifactsManager, isForDisplay: true, sets);
        // An entry (7, 2) runs the inner loop twice and adds two icons of set 7.
        foreach (var (setId, count) in sets)
            for (var i = 0; i < count; i++) artifactSetItems.ArtifactSetItem(BattleInfoPanelElements.SmallItem).Init(setId);
    }
}
