using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Battles.Board;
using Game.Screens;
using Game.Screens.Tooltips;
using Game.Tutorials.Mask;
using Game.Widgets.Stories;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Battles.Hud;

/// Places the HUD above and below the board or beside it, whichever leaves more room for the board.
public sealed class BattleHudLayout : Component, ILateUpdate
{
    const float PlateEdge = 14, SpeechFoot = 476, RoomToRead = 50;

    internal const float LowerHeight = 404, PanelHeight = 371, ButtonsFoot = 402;

    /// The height for two lines of an ability's description.
    internal const float AbilityInfoHeight = 78;

    [Inject] readonly IBattleCameraController camera = null!;
    [Inject] readonly IScreensStackManager screens = null!;

    /// The upper part of the battle's HUD: the stage's name, the time, and the counters for waves and turns. With a background of its own if the HUD is
    /// beside the board.
    public required SceneObject Upper { get; init; }
    public required SceneObject UpperPlate { get; init; }

    /// The lower part of the battle's HUD: the panel that describes characters and tiles, and the buttons. Scaled down in low windows to leave room for the
    /// board.
    public required SceneObject Lower { get; init; }

    /// The panel that describes characters and tiles. Higher if the HUD is beside the board, so that abilities can be described completely.
    public required SceneObject Panel { get; init; }
    public required SceneObject Buttons { get; init; }
    public required SceneObject AbilityInfo { get; init; }

    public required SceneObject TurnBanner { get; init; }

    /// The shades that make texts above the board readable.
    public required SceneObject UpperShade { get; init; }
    public required SceneObject LowerShade { get; init; }

    /// The dialog of speaking characters. If the HUD is beside the board, it is placed between the panels.
    public CharacterStoryDialogView? Story { get; set; }

    /// True if the HUD shows a title for the battle. False in the intro battle, which has none.
    public bool HasTitle { get; set; } = true;

    /// True if the HUD is beside the board, as in wide windows.
    public bool IsBeside { get; private set; }

    /// The height at the upper edge of the board that the HUD covers.
    public float UpperHeight { get; set; } = 118;

    public void LateUpdate()
    {
        var lowScale = LowStageScaler.ScaleAt(this.StageSize.Y);
        EdgeInsets over = new(Top: UpperHeight, Bottom: LowerHeight * lowScale), beside = new(Right: SidePanelLayout.VisibleWidth);
        IsBeside = camera.ZoomWith(beside) > camera.ZoomWith(over);
        camera.Covered = IsBeside ? beside : over;
        UpperPlate.SetActive(IsBeside && HasTitle);
        UpperPlate.SizeDelta = UpperPlate.SizeDelta with { Y = UpperHeight + 4 };
        Upper.SizeDelta = new(IsBeside ? -2 * PlateEdge : 0, 0);
        UpperShade.SetActive(!IsBeside);
        LowerShade.SetActive(!IsBeside);
        LowerShade.Scale = new(1, lowScale);
        Lower.Scale = new(IsBeside ? 1 : lowScale);
        var more = IsBeside ? RoomToRead : 0;
        Panel.SizeDelta = Panel.SizeDelta with { Y = PanelHeight + more };
        AbilityInfo.SizeDelta = AbilityInfo.SizeDelta with { Y = AbilityInfoHeight + more };
        Buttons.Bottom(y: ButtonsFoot + more);
        TurnBanner.SizeDelta = TurnBanner.SizeDelta with { X = IsBeside ? BattleHudElements.PanelWidth : this.WindowSize.X / lowScale };
        SidePanelLayout.Put(Object, IsBeside);
        if (Story is not null) SidePanelLayout.Put(Story.room, IsBeside, raisedBy: SpeechFoot + more - Story.content.Position.Y);
        if (Story is { ViewModel.ShouldDisplay: true } && screens.TopScreen is InfoTooltipView tooltip) MakeRoomFor(tooltip.mainTooltip.Reach, Story);
    }

    /// Moves the speaking character up or down if a tooltip would cover him.
    void MakeRoomFor(SKRect card, CharacterStoryDialogView speaker)
    {
        var (speech, (first, last)) = (speaker.Places, Object.WindowBounds);
        var column = SKRect.Inflate(speech.Aggregate(SKRect.Union), 1, 0);
        var delta = SpeechPositionFinder.Find(speech, new(column.Left, first.Y, column.Right, last.Y), [card], words: []);
        speaker.room.Position += delta with { Y = -delta.Y };
    }
}
