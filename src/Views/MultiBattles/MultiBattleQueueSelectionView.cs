/*
 * Lets the player choose heroes for the queue of a series. The view is itself the data provider of
 * the hero grid, which can ask it which heroes to list, how to build and refill cells, and who is
 * locked. The choice is held by the injected MultiBattleHeroQueue, not here, so the back and done
 * buttons only close the screen. A click changes the queue or first asks about a lock, and Refresh
 * then brings cells, counter and clear button in line with the queue.
 */
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Heroes.Lists;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Stages;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

/// Selects the heroes who take part in later battles of an automatically repeated series. A click adds a hero to the end of the queue or removes him.
public sealed class MultiBattleQueueSelectionView : PresentableScreen, IUIControllerView<MultiBattleQueuePayload>, IAllHeroesDataProvider
{
    [Inject] readonly MultiBattleHeroQueue queue = null!;
    [Inject] readonly ITrainingGroundsLockHelper training = null!;

    /// <summary>
    /// Starts with an empty party and no rules, so that the provider members can be read before
    /// UpdatePayload has run.
    /// </summary>
    MultiBattleQueuePayload battle = new([], null);

    public required Button backButton { get; init; }
    public required Button doneButton { get; init; }
    public required Button clearButton { get; init; }
    public required Label counterText { get; init; }
    public required AllHeroesVisuals allHeroesVisuals { get; init; }

    public IReadOnlyList<ICharacter> SelectedCharacters => [];
    public CharacterWorldStatus DefaultFilterStatus => CharacterWorldStatus.Reserves;
    public FullBattleRulesPack? FullBattleRulesPack => battle.Rules;
    public bool? IsClassFilterInteractable => false;
    public bool? IsRankFilterInteractable => false;

    public void UpdatePayload(MultiBattleQueuePayload payload) => battle = payload;

    /// <summary>
    /// Heroes of the party are left out by SerialId, since the queue only fills the places that are
    /// still free. The others must also pass the queue's own check against the rules of the battle.
    /// </summary>
    public bool ShouldIncludeCharacter(ICharacter character) =>
        battle.Party.All(hero => hero.SerialId != character.SerialId) && MultiBattleHeroQueue.IsCharacterValidForQueue(character, battle.Rules);

    public AllHeroesCell.CellState GetCellState(IAllHeroesCell cell) => StateOf(cell.Character);

    public IAllHeroesCell CreateCellForIndex(int cellIndex, AllHeroesRow row,
        IReadOnlyList<ICharacter> allHeroesCharacters, string sortingMethod, bool filterIsAscending)
    {
        var cell = row.AddCell<AllHeroesQueueCell>();
        Fill(cell, allHeroesCharacters[cellIndex]);
        return cell;
    }

    public void RefreshCell(IAllHeroesCell cell)
    {
        if (cell is AllHeroesQueueCell { Character: { } hero } queueCell) Fill(queueCell, hero);
    }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        doneButton.Clicked += Close;
        allHeroesVisuals.onCellPressed += cell => Press(cell.Character!);
        clearButton.Clicked += () =>
        {
            queue.Clear();
            Refresh();
        };
    }

    protected override void OnEnable()
    {
        allHeroesVisuals.InitWithDataProvider(this);
        allHeroesVisuals.Ready();
        Refresh();
    }

    void Press(ICharacter hero)
    {
        // A locked hero isn't queued at once. Accepting the dialog calls Press again, which checks
        // the lock anew and toggles the hero only if it is gone.
        if (training.IsLocked(hero)) training.ShowLockDialog(hero, onAccept: () => Press(hero));
        else queue.Toggle(hero);
        Refresh();
    }

    void Refresh()
    {
        allHeroesVisuals.RefreshVisibleCells();
        counterText.Text = $"{queue.SerialIds.Count}/{MultiBattleHeroQueue.Capacity} {"MultiBattle.HeroesInQueue".Translate()}";
        clearButton.Object.SetActive(queue.SerialIds.Count > 0);
    }

    /// <summary>
    /// IndexOf gives the zero-based place in the queue, or -1 for a hero who isn't in it: with the
    /// ids 7 and 3 queued, hero 3 gets 1 and hero 9 gets -1.
    /// </summary>
    void Fill(AllHeroesQueueCell cell, ICharacter hero) => cell.Init(queue.SerialIds.ToList().IndexOf(hero.SerialId), hero, StateOf(hero));

    AllHeroesCell.CellState StateOf(ICharacter? hero) =>
        hero is not null && training.IsLocked(hero) ? AllHeroesCell.CellState.Locked : AllHeroesCell.CellState.Default;
}
