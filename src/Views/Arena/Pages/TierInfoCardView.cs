/*
 * Draws one arena tier as a card that can be filled again and again. Build creates the parts once,
 * OnCreate connects the clicks, and Init writes a tier's data into the parts. Clicks on the card
 * and on the collect button leave as events that carry the card, while the medal and the places
 * button open tooltips themselves. Init also stores the tier for the click handlers, and the
 * waiting flag for Update, which moves the chest.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Arena.Pages;

/// An arena tier: the required score, the bonus for victories, and the chest at the end of the cycle.
public sealed class TierInfoCardView : Component, IUpdate
{
    public const float Width = 672, Height = 148;
    /// <summary>
    /// The height of a hop and the number of full hops in a second, so one hop takes 1 / 1.1, about
    /// 0.91 seconds.
    /// </summary>
    const float Hop = 12, HopsPerSecond = 1.1f;

    [Inject] readonly IInfoTooltipManager tooltipManager = null!;
    TierModel? tierModel;
    /// <summary>
    /// Set by Init and read by Update in order to decide whether the chest hops.
    /// </summary>
    bool isWaiting;

    public event Action<TierInfoCardView>? OnCardClicked;
    public event Action<TierInfoCardView>? OnCollectClicked;

    public static TemplateInstantiator<TierInfoCardView> Template { get; } = new(Build);

    public required SpriteGraphic background { get; init; }
    public required Button button { get; init; }
    public required SpriteGraphic tierIcon { get; init; }
    public required SpriteGraphic[] starImages { get; init; }
    public required Label tierNameText { get; init; }
    public required Label minScoreText { get; init; }
    public required SpriteGraphic rewardIcon { get; init; }
    public required SceneObject infoIcon { get; init; }
    public required ActionButton collectTierRewardButton { get; init; }
    public required SpriteGraphic medalIcon { get; init; }
    public required Label medalAmountText { get; init; }
    public required Button medalButton { get; init; }
    public required ArenaStatsBonusBoxesView statsBonusBoxesView { get; init; }

    /// Shows how many players the arena's highest tier can have. A click explains it.
    public required Button placesButton { get; init; }
    public required Label placesText { get; init; }

    /// <summary>
    /// Null before the first Init and for tiers without a chest, so callers have to check it.
    /// </summary>
    public Rewards.Chances.ChanceReward? ChanceReward => tierModel?.ChanceReward;

    public static TierInfoCardView Build(SceneObject root)
    {
        var card = root.Center(Width, Height).Paint(new TierStep(0xB9794A, IsCurrent: false)).Fill();
        // Five stars of 28 with four overlaps of 4 need 5 * 28 - 4 * 4 = 124, which fits into the
        // width of 126.
        var stars = card.Row(spacing: -4).BottomLeft(126, 30, x: 8, y: 9);
        var medal = card.Child("Medal").Add(new TouchArea()).BottomLeft(110, 56, x: 142, y: 10);
        var places = card.Child("Places").Add(new TouchArea()).BottomLeft(140, 56, x: 384, y: 10);
        places.Icon("crown", 42).Left();
        var chest = card.Child("Chest").Right(104, 104, x: -22, y: 8).Icon("chest", 104);
        return root.Add(new TierInfoCardView
        {
            background = card,
            button = card.Clickable(),
            tierIcon = card.Icon("league-bronze", 104).TopLeft(x: 19, y: 6),
            starImages = [.. Enumerable.Range(0, 5).Select(_ => stars.Icon("star", 28))],
            tierNameText = card.Text("", TextStyles.Title(32)).Aligned(Align.Start).AutoSize(18).TopLeft(230, 44, x: 142, y: 12),
            minScoreText = Score(card),
            medalIcon = medal.Icon("pillar-bronze", 50).Left(),
            medalAmountText = medal.Text("", TextStyles.Bright(25)).Aligned(Align.Start).Left(56, 40, x: 54),
            medalButton = medal.Clickable(),
            statsBonusBoxesView = ArenaStatsBonusBoxesView.Build(card.Child("Bonus").BottomLeft(150, 56, x: 262, y: 10)),
            placesButton = places.Clickable(),
            placesText = places.Text("", TextStyles.Bright(25)).Aligned(Align.Start).Left(90, 40, x: 48),
            rewardIcon = chest,
            infoIcon = chest.Icon("info", 36).TopRight(x: 14, y: -2).Object,
            collectTierRewardButton = card.ActionButton("General.Collect", Palette.Yellow, textSize: 24).BottomRight(160, 58, x: -8, y: 6).Hidden(),
        });
    }

    public void Init(TierModel tier, ITierConfig? config, bool isCurrent, bool hasRewardsToCollect, bool hasBonus)
    {
        (tierModel, isWaiting) = (tier, hasRewardsToCollect);
        // Update stops moving the chest once nothing is waiting. Without this reset, a card that
        // is filled again after collecting would keep the chest at the height of its last frame.
        rewardIcon.Object.Position = default;
        // The config can be null. The card then falls back to a fixed colour and the bronze icon.
        background.Show(new TierStep(config?.Color.ToRgbColor() ?? 0xB9794A, isCurrent));
        tierIcon.ShowIcon(config?.Icon ?? "league-bronze");
        // A StarsCount of 3 shows the stars 0, 1 and 2 and hides 3 and 4. With a null config the
        // comparison is false for each index, so no star is shown and the config isn't read in the
        // body.
        foreach (var (index, star) in starImages.Index())
            if (star.Object.SetActiveState(index < config?.StarsCount)) star.ShowIcon(config!.StarSprite);
        tierNameText.Text = tier.Type.ToRomanNumeralRepresentation();
        minScoreText.Text = tier.MinScore == 0 ? "0" : $"+{tier.MinScore.ToGameString()}";
        // The preview picture is preferred, then the closed chest, then a general icon. Without a
        // chest the old picture stays, but the next line hides it.
        if (tier.ChanceReward is { } chest) rewardIcon.ShowIcon(chest.PreviewSprite ?? chest.ClosedSprite ?? "chest");
        rewardIcon.Object.SetActive(tier.ChanceReward is not null);
        // The info icon and the collect button exclude each other: a chest is either explained or
        // collected.
        infoIcon.SetActive(!hasRewardsToCollect);
        collectTierRewardButton.Object.SetActive(hasRewardsToCollect);
        if (medalButton.Object.SetActiveState(tier.MedalReward is not null))
        {
            medalIcon.Show(RewardUtils.RewardToSprite(tier.MedalReward!));
            medalAmountText.Text = tier.MedalReward!.amount.ToGameString();
        }
        // The boxes are only filled if they are shown. The places below also need a config,
        // because the number of players comes from it.
        if (statsBonusBoxesView.Object.SetActiveState(hasBonus)) statsBonusBoxesView.Init(config);
        if (placesButton.Object.SetActiveState(tier.Type == TierType.Diamond && config is not null)) placesText.Text = config!.PlayerSlotsCount.ToGameString();
    }

    /// Lets the chest of this arena tier hop while the player can collect it.
    public void Update()
    {
        // The absolute value keeps the chest from sinking below its resting place. After about
        // 0.45 seconds the sine's argument is half of pi and the chest is 12 up; after about 0.91
        // seconds it is down again. All waiting cards read the same clock, so they hop together.
        if (isWaiting) rewardIcon.Object.Position = new(0, Hop * MathF.Abs((float)Math.Sin(Loop.UnscaledTime * HopsPerSecond * Math.PI)));
    }

    /// <summary>
    /// The handlers are connected once and read the fields at the time of the click, so they stay
    /// right when Init gives the card another tier.
    /// </summary>
    protected override void OnCreate()
    {
        button.Clicked += () => OnCardClicked?.Invoke(this);
        collectTierRewardButton.Clicked += () => OnCollectClicked?.Invoke(this);
        medalButton.WithHoverTooltip().Clicked += () =>
        {
            if (tierModel?.MedalReward is { } medal) tooltipManager.ShowForReward(medal, medalIcon.Object, medalIcon.Picture);
        };
        // The title can be fixed because Init shows this button only for the diamond tier. The
        // number is taken from the label, so the tooltip and the card agree.
        placesButton.WithHoverTooltip().Clicked += () => tooltipManager.ShowTooltipUsingPayload(new(placesButton.Object, new()
        {
            Title = TierType.Diamond.ToRomanNumeralRepresentation(),
            Description = "Arena.InfoTooltip.DiamondTier".Translate(("playersCount", placesText.Text)),
            TitleImage = new IconPicture("crown"),
        }));
    }

    static Label Score(ISceneElement card)
    {
        // The trophy is added to the card on the way; only the label is returned, since Init has
        // to change nothing else.
        card.Icon("trophy", 38).TopLeft(x: 384, y: 14);
        return card.Text("", TextStyles.Bright(26)).Aligned(Align.Start).AutoSize(15).TopLeft(110, 40, x: 426, y: 14);
    }

    /// The background of the card that describes an arena tier, in the tier's colour. The player's own tier is highlighted.
    sealed record TierStep(RgbColor Tone, bool IsCurrent) : WidgetSprite
    {
        protected override float Reach => 10;

        protected override void Draw(SurfacePainter painter, SkiaSharp.SKSize size)
        {
            var step = new RoundedRect(size, 42);
            // The negative inset makes this shape 6 larger on each side. It has to be painted
            // before the face, which covers all but a yellow ring.
            if (IsCurrent) painter.Fill(step.Inset(-6), (RgbColor)0xFFD23E);
            // The player's tier fades from a lighter tone to the tone itself, other tiers from a
            // slightly darkened tone to a much darker one.
            var face = painter.Frame(step, IsCurrent ? Gradient.Down(Tone.Light(.45), Tone) : Gradient.Down(Tone.Dark(.1), Tone.Dark(.42)));
            painter.Edge(face, 6, SkiaSharp.SKColors.White.WithAlpha(IsCurrent ? (byte)170 : (byte)60));
        }
    }
}
