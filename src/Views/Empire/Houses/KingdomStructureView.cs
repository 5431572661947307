using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Empire.Buildings;
using Game.Empire.Land;
using Game.Kit;
using Game.Players;
using Game.Players.Seasons;
using Game.Screens;
using Game.Screens.Tooltips;
using Game.Tutorials.Tags;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Empire.Houses;

/// The building of a feature on the map. Reads its view model once per second, but not while a screen is open.
public sealed class KingdomStructureView : Component, IUpdate
{
    const float RefreshSeconds = 1, MinTouch = 96;

    /// The positions of the bubbles above a building in the kingdom, which show for example what the player can collect there. Relative to the building's
    /// roof. The main bubble is in the centre.
    static readonly Vector2[] bubblePlaces = [new(0, 0), new(78, -26), new(-78, -26), new(0, 96)];

    [Inject] readonly KingdomStructureViewModelProvider provider = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IScreensStackManager stack = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly ISeasonConfigManager seasons = null!;
    readonly List<KingdomStructureBubbleData> visibleBubbles = [];
    IKingdomStructureViewModel viewModel = null!;
    StructureEventBanner? running;
    SpriteGraphic lockImage = null!;
    StaticSprite open = null!, closed = null!;
    double? nextRefresh;

    public required KingdomStructureType StructureType { get; init; }
    public required float Zoom { get; init; }
    /// True if the building is in the left half of the map. Its lock is on the side towards the centre, so that it is visible in upright windows.
    public required bool IsLeft { get; init; }
    public required Button button { get; init; }
    public required MultiResolutionGraphic picture { get; init; }
    public required SceneObject signs { get; init; }
    public required SceneObject eventOverlay { get; init; }
    public required IReadOnlyList<KingdomStructureBubbleView> bubbles { get; init; }

    /// A place for effects, at the building's foot. Only visible if the building is unlocked.
    public required SceneObject vfxContainer { get; init; }

    internal static KingdomStructureView Build(SceneObject things, SceneObject signs, KingdomStructureType type, KingdomMapConfig.House house, bool isLeft)
    {
        var (slot, signPost) = (things.Standing($"{type}House", house.Foot), signs.Spot($"{type}Signs", house.Foot));
        var touch = slot.Child($"{type}").Add(new TouchArea());
        var picture = touch.MapProp(house.Prop, house.Zoom, house.PropColors);
        var size = picture.Object.Size;
        touch.Bottom(Math.Max(MinTouch, size.X * .85f), Math.Max(MinTouch, size.Y));
        return slot.Add(new KingdomStructureView
        {
            StructureType = type,
            Zoom = house.Zoom,
            IsLeft = isLeft,
            button = touch.Clickable().Tagged($"house-{type}"),
            picture = picture,
            vfxContainer = touch.Child("Life").Bottom(0, 0),
            signs = signPost,
            eventOverlay = EventPlace(signPost),
            bubbles = [.. bubblePlaces
                .Select((place, i) => KingdomStructureBubbleView.Build(signPost, $"{type}Bubble{i + 1}").Move(place.X, place.Y + size.Y * house.BubblesAt))],
        });
    }

    /// The place for event banners. Scaled down so that it doesn't cover the building behind it.
    static SceneObject EventPlace(SceneObject signPost)
    {
        var place = signPost.Child("Event").Center(0, 0, y: -64);
        place.Scale = new(.85f);
        return place;
    }

    public void Update()
    {
        if (players.LocalPlayer == null || nextRefresh is { } next && (Loop.UnscaledTime <= next || !stack.IsEmpty)) return;
        nextRefresh = Loop.UnscaledTime + RefreshSeconds;
        UpdateUI();
    }

    protected override void OnCreate()
    {
        viewModel = provider.GetViewModel(StructureType);
        (open, closed) = (picture.Picture, new Faded(picture.Picture));
        var plate = signs.BuildingNamePlate(viewModel.StructureName, OnTapped, out _);
        lockImage = plate.Icon("lock", 38);
        if (IsLeft) lockImage.Right(x: 29, y: 2);
        else lockImage.Left(x: -29, y: 2);
        button.SeasonalOverlay(seasons, StructureType, Zoom);
        button.Clicked += OnTapped;
        foreach (var (index, bubble) in bubbles.Index()) bubble.button.Clicked += () => OnBubbleTapped(index);
        viewModel.HandleAwake(this);
    }

    void UpdateUI()
    {
        var isLocked = viewModel.IsLocked;
        if ((isLocked ? closed : open) is var look && !ReferenceEquals(look, picture.Picture)) picture.Picture = look;
        lockImage.Object.SetActive(isLocked);
        vfxContainer.SetActive(!isLocked);

        visibleBubbles.Clear();
        if (!isLocked) visibleBubbles.AddRange(viewModel.Bubbles);
        for (var i = 0; i < bubbles.Count; i++) bubbles[i].Init(i < visibleBubbles.Count ? visibleBubbles[i].Look : null);
        UpdateEvent(isLocked ? null : viewModel.EventData);
    }

    void UpdateEvent(StructureEventBanner? banner)
    {
        var isShown = (banner?.Text, banner?.BannerColor) == (running?.Text, running?.BannerColor);
        running = banner;
        if (!isShown) ShowEvent(banner);
    }

    /// Shows the banner of the event that takes place in this building of the kingdom. Null removes the banner. The remaining time is read from the current
    /// event, since the next one can have the same banner.
    void ShowEvent(StructureEventBanner? banner)
    {
        eventOverlay.Clear();
        if (banner is not var (text, _, color)) return;
        var tag = eventOverlay.Tag(text, color ?? Palette.Cloth);
        tag.Countdown().Move(y: -42).SetRefreshMethod(() => running?.EventSecondsRemaining() ?? 0);
        // the time below fades with the tag, or it would seem to belong to another building
        tag.Object.Add(new HudOverlapLabelFader { Below = 48 });
    }

    void OnTapped()
    {
        if (!viewModel.IsLocked) viewModel.HandleStructureClick();
        else tooltips.ShowTooltipUsingPayload(new(button.Object, new()
        {
            Title = viewModel.StructureName,
            Description = viewModel.IsComingSoon ? GameConsts.GeneralStrings.ComingSoon : viewModel.StructureDescription,
            FooterCenterText = viewModel.IsComingSoon ? "" : viewModel.LockedTooltipText,
        }));
    }

    void OnBubbleTapped(int index)
    {
        if (viewModel.IsLocked || index >= visibleBubbles.Count) return;
        if (visibleBubbles[index].ShouldDismissCollectButtonAfterTap) bubbles[index].Init(null);
        visibleBubbles[index].OnClicked();
    }

    /// Draws a locked building with pale colours. Completely grey ones would make the map look lifeless.
    sealed record Faded(StaticSprite Picture) : StaticSprite
    {
        static readonly SKColorFilter pale =
            SKColorFilter.CreateColorMatrix([.60f, .24f, .03f, 0, .03f, .07f, .77f, .03f, 0, .03f, .07f, .24f, .56f, 0, .07f, 0, 0, 0, 1, 0]);

        public override float Margin => Picture.Margin;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            using var paint = new SKPaint { ColorFilter = pale };
            canvas.SaveLayer(paint);
            Picture.Draw(canvas, size);
            canvas.Restore();
        }
    }
}
