/*
 * Shows a stage's leaderboard in a popup and feeds its list. LoadState supplies the board's key,
 * OnEnable starts the loading, and the view model's event leads to Refresh, which updates spinner,
 * empty state and rows. A click on a hero or dragon first loads the winner's team and then opens
 * the card.
 */
using Engine;
using Engine.Typography;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Infrastructure.Wiring;

namespace Game.Leaderboards;

/// The leaderboard with the fastest victories on a stage. Clicks open players' profiles and heroes' details.
public sealed class StageLeaderboardView : ModalPopup, IUIControllerViewVoidPayload, ISmartScrollDataProvider
{
    [Inject] readonly StageLeaderboardViewModel viewModel = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    State? currState;
    /// <summary>
    /// True while a team is loaded for a card. Further clicks on characters are ignored meanwhile,
    /// and Refresh keeps the spinner visible.
    /// </summary>
    bool isLoadingTeam;

    public sealed record State(StageLeaderboardKey key);

    public required SceneObject loadingSpinner { get; init; }
    public required SceneObject emptyState { get; init; }
    public required Label emptyStateText { get; init; }
    public required SmartScroll smartScroll { get; init; }

    public int ItemCount => viewModel.Items.Count;

    public override object? SaveState() => currState;
    public override void LoadState(object state) => currState = state.AssertIs<State>();

    public int PoolSizeForTemplateIndex(int templateIndex) => 10;
    public float GetHeight(int index) => StageLeaderboardItemView.Height;
    public void FillItem(int index, SceneObject item, int templateIndex) => item.Get<StageLeaderboardItemView>()!.Init(viewModel.Items[index], OpenCard);

    protected override void OnEnable()
    {
        // A cancelled OpenCard returns without resetting this, so it would block all cards when
        // the popup is opened again.
        isLoadingTeam = false;
        // Must come before LoadData, which raises the event at once to show the spinner.
        ListenWhileOn(() => viewModel.OnRefreshRequired += Refresh, () => viewModel.OnRefreshRequired -= Refresh);
        smartScroll.Init(this);
        if (currState is { } state) _ = Run(token => viewModel.LoadData(state.key, token));
    }

    /// <summary>
    /// Disposes of the rows' items and forgets the loaded teams.
    /// </summary>
    protected override void OnScreenStop() => viewModel.Clear();

    void Refresh()
    {
        loadingSpinner.SetActive(viewModel.IsLoading || isLoadingTeam);
        emptyState.SetActive(!viewModel.IsLoading && ItemCount == 0);
        emptyStateText.Text = viewModel.EmptyStateText;
        // Keeps the scroll position when the rows are updated.
        smartScroll.Refresh(shouldResetScroll: false);
    }

    void OpenCard(StageLeaderboardItemViewModel item, int index)
    {
        if (!isLoadingTeam) _ = Run(token => OpenCard(item, index, token));
    }

    async Task OpenCard(StageLeaderboardItemViewModel item, int index, CancellationToken token)
    {
        loadingSpinner.SetActive(isLoadingTeam = true);
        var team = await viewModel.GetTeam(item.UserId, token);
        // The popup may have been closed during the wait, so neither the spinner nor a card is
        // touched.
        if (token.IsCancellationRequested) return;
        loadingSpinner.SetActive(isLoadingTeam = false);
        // The dragon's card is shown alone, a hero's with the whole party. If the team could not
        // be loaded or has nobody at that position, no card opens. This includes a missing dragon,
        // as ElementAtOrDefault returns null for -1.
        if (index == PartyPreviewRow.Dragon && team?.dragon is { } dragon) cards.Show(dragon, [dragon], CardViewMode.PreBattlePreviewArena);
        else if (team?.party.ElementAtOrDefault(index) is { } hero) cards.Show(hero, team.party, CardViewMode.PreBattlePreviewArena);
    }
}
