using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Rewards;
using Game.StaticData;
using Game.Widgets.Backgrounds;
using Game.Widgets.FloatingLabels;
using Game.Widgets.Lists;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Dungeons.List;

/// A dungeon in the list, with its boss. Some closed dungeons can be opened for diamonds.
public sealed class RovuvodeItemView : AnimatedListItem
{
    internal const float Width = 672;
    const float Height = 232, FigureHeight = 140, GiantHeight = 74, MinGiant = 145;
    const long DaySeconds = 86400;

    /// The colours of the Phantom Portals, which are a kind of dungeon.
    static readonly Dictionary<RovuvodeType, RgbColor> rifts = new()
    {
        [RovuvodeType.PurplePhantom] = Palette.Purple,
        [RovuvodeType.BluePhantom] = Palette.Blue,
        [RovuvodeType.GreenPhantom] = Palette.Green,
        [RovuvodeType.PinkPhantom] = 0xFF8AC4,
    };

    [Inject] readonly ITimeProvider clock = null!;
    [Inject] readonly ClosedDungeonUnlocker dungeonUnlocker = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;

    RovuvodeDefinitionModel dungeon = null!;
    Action onEnter = null!;
    bool hasTournament;

    public static TemplateInstantiator<RovuvodeItemView> Template { get; } = new(root => root.Top(Width, Height)
        .Add(new RovuvodeItemView { AnimationDuration = .3f, delayBetweenItems = .05f }));

    public void Init(RovuvodeDefinitionModel model, bool hasTournament, Action onEnter)
    {
        (dungeon, this.hasTournament, this.onEnter) = (model, hasTournament, onEnter);
        Object.Name = $"{model.Type}";
        Refresh();
    }

    /// The background of a dungeon without texts. With hasButton, the boss is moved to make room for a button.
    public static SpriteGraphic Door(ISceneElement parent, RovuvodeDefinitionModel dungeon, bool isClosed, bool hasButton = false)
    {
        var master = DataLoader.GetCharactersBaseDataByID(dungeon.Definition.MasterId);
        var height = Cast.Figure(master.CharClass).Height > MinGiant ? GiantHeight : FigureHeight;
        return parent.PlacePanel(PanelBackgroundsData.All.backgrounds[dungeon.BattleScenery], name: "", hint: "",
            master.CharClass, height, isClosed, figureX: hasButton ? 14 : 170).Center(Width, Height);
    }

    void Refresh()
    {
        var isOpen = dungeon.IsTimeFrameActive;
        var panel = Door(Object.Clear(), dungeon, isClosed: !isOpen, hasButton: !isOpen && dungeon.AllowsDiamondUnlock).Fill();
        if (rifts.TryGetValue(dungeon.Type, out var rgbColor)) ShowPortal(panel, rgbColor);
        var chip = dungeon.IsTimedDungeon ? ShowTime(panel, isOpen) : 0;
        var isShut = !isOpen && !dungeon.AllowsDiamondUnlock;
        panel.Text(dungeon.DisplayName, Muted(TextStyles.Title(40))).Aligned(Align.Start).AutoSize(20).TopLeft(Width - 56 - chip, 56, x: 24, y: 12);
        panel.Text("", Muted(TextStyles.Bright(22))).Rich().Wrapped().AutoSize(17).Aligned(Align.Start, Align.Start)
            .TopLeft(380, hasTournament ? 34 : 58, x: 25, y: 66).RichText = dungeon.DescriptionText;
        panel.SimpleRewards().BottomLeft(400, 84, x: 24, y: 10).LoadRewards(dungeon.RewardIcons);
        if (hasTournament) panel.Tag("LiveEvents.Tournament".Translate(), Palette.Red).TopLeft(x: 16, y: 100).Rotated(2);
        panel.Clickable().Clicked += isOpen || dungeon.AllowsDiamondUnlock
            ? onEnter : () => labels.PopQuickLabel(panel, "RovuvodeScreen.DungeonClosed".Translate(), playSound: false);
        if (isOpen) panel.Tag("RovuvodeScreen.Enter".Translate(), Palette.Green).BottomRight(x: -20, y: 22);
        else if (dungeon.AllowsDiamondUnlock)
            panel.ActionButton("RovuvodeScreen.Open", Palette.Green, textSize: 28, "diamond", dungeonUnlocker.Price.ToGameString())
                .BottomRight(206, 64, x: -14, y: 14).Clicked += onEnter;
        else panel.Tag("RovuvodeScreen.Closed".Translate(), Palette.Slate).BottomRight(x: -20, y: 22);

        TextStyle Muted(TextStyle style) => isShut ? style with { Color = Palette.Lilac } : style;
    }

    /// Adds a portal behind the boss in a dungeon's entry in the list.
    static void ShowPortal(SpriteGraphic panel, RgbColor color)
    {
        var place = panel.Child("Rift").Bottom(0, 0, x: 170, y: 30);
        place.Index = 0;
        place.Prop("rift", zoom: 1.95f, new Dictionary<string, RgbColor> { ["rift"] = color });
    }

    /// Shows when the dungeon closes, or on which day it opens. Returns the width of the text.
    float ShowTime(SpriteGraphic panel, bool isOpen)
    {
        var next = isOpen ? dungeon.ActiveTimeFrame?.EndTime : dungeon.ClosestFutureTimeFrame?.StartTime;
        var day = next?.DayOfWeek.TranslateWithThisPrefix();
        return panel.TimeChip(
            seconds: () => SecondsUntil(next),
            text: $"{(isOpen ? "RovuvodeScreen.EndsIn" : "RovuvodeScreen.Opens").Translate()} {{time}}",
            onEnd: () => RefreshSoon().Forget(),
            isStrict: true,                                           // the callback is called even if the time has passed during standby
            toCustomText: isOpen ? null : seconds => seconds < DaySeconds ? GameConsts.Time.TOMORROW : day,
            icon: isOpen ? "clock" : "lock").TopRight(x: -14, y: 14).Object.Size.X;
    }

    long SecondsUntil(DateTime? time) => time?.toTimestamp().LocalSecondsUntilTimestamp(clock) ?? 0;

    /// Updates the dungeon's card with a short delay, so that the dungeon has certainly opened or closed.
    async Task RefreshSoon()
    {
        await Loop.Delay(1, unscaled: true, DestroyToken);
        Refresh();
    }
}
