using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Sounds;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Deck;

/// The cards of the event Deck of Fate, which are face down until the player turns them.
public sealed class DeckBoardView : Component
{
    const int Columns = 6, Rows = 4;
    const float Spacing = 8, HeadHeight = 62;

    /// The free space above and below the cards of the event Deck of Fate, and the margin around the table on which they lie.
    const float Seam = 24;

    [Inject] readonly DeckBoardViewModel viewModel = null!;
    [Inject] readonly IAudioManager audio = null!;

    public event Action? OnProbabilitiesClicked;

    public required IReadOnlyList<DeckCardView> cardViews { get; init; }
    public required Button probabilitiesButton { get; init; }
    public required Label flipCostText { get; init; }
    public required SpriteGraphic flipCostIcon { get; init; }

    /// Creates the board on which the player turns over the cards of the event Deck of Fate. It fills its parent.
    public static DeckBoardView Build(SceneObject place)
    {
        var header = place.Child("Head").DockTop(HeadHeight);
        var price = header.Row(spacing: 8).Center(360, 50);
        var (icon, cost) = (price.Icon("coin-fate", 44), price.Text("", TextStyles.Strong(27)));
        var cloth = place.Paint("Cloth", new CardTablePicture()).Fill(sides: 12, ends: 0);
        cloth.Fill(sides: 12, ends: (HeadHeight + 12) / 2).Move(y: (12 - HeadHeight) / 2);
        var (stepX, stepY) = (DeckCardView.Width + Spacing, DeckCardView.Height + Spacing);
        var table = cloth.Child("Table").Center(Columns * stepX, Rows * stepY + 2 * Seam).Shrinks(margin: Seam);
        return place.Add(new DeckBoardView
        {
            cardViews = [.. Enumerable.Range(0, Columns * Rows).Select(card => DeckCardView.Build(table.Child($"Card{card + 1}")
                .TopLeft(DeckCardView.Width, DeckCardView.Height, card % Columns * stepX + Spacing / 2, card / Columns * stepY + Spacing / 2 + Seam), card))],
            probabilitiesButton = header.IconButton("info", Palette.Blue, iconSize: 36).Right(58, 54, x: -24),
            flipCostText = cost,
            flipCostIcon = icon,
        });
    }

    public void Init()
    {
        flipCostText.Text = viewModel.FlipCostText;
        if (viewModel.FlipCostSprite is { } coin) flipCostIcon.ShowIcon(coin);
        foreach (var (index, card) in cardViews.Index()) card.Init(viewModel.GetCollectedRewardAtCardIndex(index), viewModel.CardBackSprite);
        viewModel.Settle();
    }

    protected override void OnCreate()
    {
        probabilitiesButton.Clicked += () => OnProbabilitiesClicked?.Invoke();
        foreach (var card in cardViews)
        {
            card.OnClick += viewModel.OnCardClicked;
            card.OnFlipAnimationEnded += viewModel.OnCardFlipAnimationEnded;
        }
    }

    protected override void OnEnable() => ListenWhileOn(() => viewModel.OnFlipCardRequired += FlipCard, () => viewModel.OnFlipCardRequired -= FlipCard);

    void FlipCard(int cardIndex, Rewards.PlayerReward reward)
    {
        var isRare = viewModel.IsRare(reward);
        audio.PlayRawClip(isRare ? Effects.GreatReveal : Effects.CardFlies);
        cardViews[cardIndex].SetRewardAndAnimateFlip(reward, isRare);
    }
}
