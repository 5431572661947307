using Engine;
using Engine.Input;
using Game.Characters;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Infrastructure.Wiring;

namespace Game.Heroes.Panels;

/// The base class for a character's details, with buttons that lead to other characters. Updated whenever the screen gets the focus.
public abstract class CharacterDetailsView : PresentableScreen, IUIControllerViewVoidPayload, IUpdate
{
    [Inject] readonly IMutableTooltipContextProvider tooltipContext = null!;
    [Inject] readonly Keyboard keyboard = null!;

    ICharacter? describedCharacter;

    public required Button backButton { get; init; }
    public required Button prevCharacter { get; init; }
    public required Button nextCharacter { get; init; }
    public required CharacterPedestalView pedestal { get; init; }
    public required CharacterHeaderDetailsView headerDetailsView { get; init; }
    public required CharacterClassView classView { get; init; }
    public required CharacterFactionView factionView { get; init; }
    public required SceneObject maxStatsNote { get; init; }
    public required CharacterLevelPanel levelPanel { get; init; }
    public required CharacterInfoPanelStats characterStats { get; init; }

    public override bool IsSingleInstance => true;

    public void Update()
    {
        if (!IsFocused) return;
        if (keyboard.WentDown(Key.Left)) ShowPrevious();
        if (keyboard.WentDown(Key.Right)) ShowNext();
    }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        prevCharacter.Clicked += ShowPrevious;
        nextCharacter.Clicked += ShowNext;
    }

    protected override void OnGainedFocus() => Refresh();

    /// Overrides must call the base method, which removes the tooltip.
    protected override void OnScreenClosing() => SetTooltipCharacter(null, isEnemy: false);

    protected abstract void ShowPrevious();
    protected abstract void ShowNext();
    protected abstract void Refresh();

    protected void Show(ICharacter character, bool isEnemy)
    {
        SetTooltipCharacter(character, isEnemy);
        headerDetailsView.SetupUI(character);
        pedestal.Show(character);
        classView.SetupUI(character);
        factionView.SetupUI(character);
        levelPanel.Setup(character);
        characterStats.Setup(character);
    }

    /// Sets the character to whom the tooltips on this screen refer, for example with the values of his abilities.
    void SetTooltipCharacter(ICharacter? character, bool isEnemy)
    {
        tooltipContext.PopCharacter(describedCharacter);
        tooltipContext.PushCharacter(describedCharacter = character, isEnemy);
    }
}
