using Engine;
using Engine.Building;
using Game.Completion;
using Game.Kit;
using Game.LiveEvents.DeckOfFate;
using Game.Players;
using Game.ProgressBars;
using Game.Rewards;
using Game.Saves;
using Game.StaticData.Colors;
using Game.Widgets.ProgressBars;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Deck;

/// The progress of turned cards towards the barrels, the reward chests of the event Deck of Fate. Each progress bar has its own instance.
public sealed class DeckCardsSegmentedProgressBarViewModel(
    DeckProgressConfigObject progress, ILocalPlayerProvider players, ColorsLibraryObject colors, ISimpleRewardsHandler rewards, ISaveGameService saves)
    : MilestonesProgressBarViewModel(colors, rewards, saves)
{
    public LiveEvent? LiveEvent { get; set; }

    public override string CounterText => "LiveEvents.Cards".Translate();
    protected override IReadOnlyList<MilestoneReward> Milestones => progress.milestones;
    protected override int Count => LiveEvent is { } deck
        ? players.LocalPlayer?.data.DeckSaveDataPerEventId.GetValueOrDefault(deck.Id)?.cardsCollected ?? 0 : 0;
}

/// Shows how many cards the player has revealed in a card event, with the progress towards the next reward barrel and the last reward.
public sealed class DeckCardsSegmentedProgressBarView : MilestonesProgressBarView
{
    [Inject] readonly DeckCardsSegmentedProgressBarViewModel cards = null!;
    [Inject] readonly IDeckCardRewardManager deck = null!;

    public required LiveEvent liveEvent { get; init; }

    protected override ISegmentedProgressBarViewModel viewModel => cards;

    /// Creates the progress bar towards the next reward for the number of cards turned over in the event Deck of Fate. It fills its parent.
    public static DeckCardsSegmentedProgressBarView Build(SceneObject place, LiveEvent liveEvent)
    {
        var bar = place.ProgressBar(BarColor.Prize, part: 0).Fill(sides: 70, ends: 11).Move(x: 34);
        return place.Add(new DeckCardsSegmentedProgressBarView
        {
            liveEvent = liveEvent,
            counterText = place.Text("", TextStyles.Bright(22)).AutoSize(13).Left(92, 36, x: 6),
            progressBar = bar,
            badge = MilestoneBadge.Build(bar, "barrel-fate"),
        });
    }

    protected override void OnCreate()
    {
        cards.LiveEvent = liveEvent;
        base.OnCreate();
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => deck.OnCardCollected += OnCardCollected, () => deck.OnCardCollected -= OnCardCollected);
        cards.RefreshData();
    }

    void OnCardCollected(string eventId)
    {
        if (eventId == liveEvent.Id) cards.RefreshData();
    }
}
