/*
 * Holds the selected actor, target and ability of the preview, and turns clicks into events.
 * OnCreate picks a default actor and target, then connects the widgets. Each change first updates
 * the selection and then raises its event, so a listener such as BattlePreviewEngine reads the new
 * values from the properties, since the events carry none.
 */
using Engine;
using Engine.Input;
using Game.Battles.Hud.Abilities;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Players;
using Infrastructure.Wiring;

namespace Game.Battles.Preview;

/// The controls for previewing an ability in a sample battle. They select the ability, the character that uses it, and its target.
public sealed class BattlePreviewUI : Component, IBattlePreviewUI
{
    /// <summary>
    /// Positions in CharacterPicker.CharacterBaseDatas, not character ids, so that list needs at
    /// least 11 entries.
    /// </summary>
    const int FirstActor = 5, FirstTarget = 10;
    [Inject] readonly ICharacterFactory characterFactory = null!;

    public event Action? OnPlayRequested, OnActorChanged, OnTargetChanged, OnAbilityChanged;

    public required AbilitySelectionPanel abilitySelectionPanel { get; init; }
    public required Button playButton { get; init; }
    public required Button refreshButton { get; init; }
    public required CharacterPicker actorPicker { get; init; }
    public required CharacterPicker targetPicker { get; init; }
    public required PreviewAbilityDescription abilityDescription { get; init; }
    public required EdgeInsets Covered { get; init; }

    public ICharacter SelectedActor { get; private set; } = null!;
    public int SelectedTargetId { get; private set; }
    public CharacterAbility? SelectedAbility { get; private set; }

    protected override void OnCreate()
    {
        var (actor, target) = (CharacterPicker.CharacterBaseDatas[FirstActor], CharacterPicker.CharacterBaseDatas[FirstTarget]);
        actorPicker.SetSelectedCharacter(actor);
        targetPicker.SetSelectedCharacter(target);
        InitActor(actor);
        SelectedTargetId = target.id;

        abilitySelectionPanel.OnAbilitySelected += ChangeAbility;
        // The activated ability is dropped here: what gets played is whatever SelectedAbility
        // holds when the listener reads it.
        abilitySelectionPanel.OnAbilityActivated += _ => OnPlayRequested?.Invoke();
        playButton.Clicked += () => OnPlayRequested?.Invoke();
        // Builds the same actor anew, which also returns the selection to his first ability.
        refreshButton.Clicked += () => ChangeActor(SelectedActor.BaseData);
        actorPicker.OnItemSelected += ChangeActor;
        targetPicker.OnItemSelected += ChangeTarget;
    }

    void ChangeActor(CharacterBaseData actor)
    {
        InitActor(actor);
        OnActorChanged?.Invoke();
    }

    void ChangeTarget(CharacterBaseData target)
    {
        SelectedTargetId = target.id;
        OnTargetChanged?.Invoke();
    }

    bool ChangeAbility(CharacterAbility ability)
    {
        InitAbility(ability);
        OnAbilityChanged?.Invoke();
        return true;
    }

    /// <summary>
    /// The order matters: the ability is taken from the new actor, and the panel is then filled
    /// with both. Without abilities, FirstOrDefault gives null, which SelectedAbility and the
    /// description accept. No event is raised, so OnCreate can use it for the defaults.
    /// </summary>
    void InitActor(CharacterBaseData actor)
    {
        SelectedActor = AbilityPreviewScenario.CreateCharacter(characterFactory, actor.id, new FakePlayer());
        InitAbility(SelectedActor.ContextData.CharacterAbilities.FirstOrDefault());
        abilitySelectionPanel.Init(SelectedActor, SelectedAbility, AbilitySelectionPanel.PanelType.Picker, shouldDisplayCounterOverlays: false);
    }

    void InitAbility(CharacterAbility? ability)
    {
        SelectedAbility = ability;
        abilityDescription.Init(ability);
    }
}
