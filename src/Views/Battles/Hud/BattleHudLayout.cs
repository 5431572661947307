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

/// The HUD stands over the upper and lower end of the board, or beside it, wherever the tiles are larger then.
public sealed class BattleHudLayout : Component, ILateUpdate
{
    const float PlateEdge = 14, SpeechFoot = 476, RoomToRead = 50;

    internal const float LowerHeight = 404, PanelHeight = 371, ButtonsFoot = 402;

    /// Two lines tell what an ability does.
    internal const float AbilityInfoHeight = 78;

    [Inject] readonly IBattleCameraController camera = null!;
    [Inject] readonly IScreensStackManager screens = null!;

    /// Title, time and what else stands at the upper end; beside the board on a plate.
    public required SceneObject Upper { get; init; }
    public required SceneObject UpperPlate { get; init; }

    /// The panel with its buttons: on a low stage it shrinks, and leaves the room to the board.
    public required SceneObject Lower { get; init; }

    /// Beside the board they have the room to tell an ability in full.
    public required SceneObject Panel { get; init; }
    public required SceneObject Buttons { get; init; }
    public required SceneObject AbilityInfo { get; init; }

    /// Tells whose turn it is, across all that the HUD covers.
    public required SceneObject TurnBanner { get; init; }

    /// The dark on which words can be read over the board.
    public required SceneObject UpperShade { get; init; }
    public required SceneObject LowerShade { get; init; }

    /// Whoever speaks in a battle stands between the panels, if these are beside the board.
    public CharacterStoryDialogView? Story { get; set; }

    /// The very first battle has no more than the board and the heroes.
    public bool HasTitle { get; set; } = true;

    /// The HUD stands beside the board, as it does in a wide window.
    public bool IsBeside { get; private set; }

    /// So much lies over the upper end of the board.
    public float UpperHeight { get; set; } = 118;

    public void LateUpdate()
    {
        var lowScale = LowStageScaler.ScaleAt(this.StageSize.Y);
        EdgeInsets over = new(Top: UpperHeight, Bottom: LowerHeight * lowScale), beside = new(Right: SidePanelLayout.SeenWidth);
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
        TurnBanner.SizeDelta = TurnBanner.SizeDelta with { X = IsBeside ? BattleHudExtensions.PanelWidth : this.WindowSize.X / lowScale };
        SidePanelLayout.Put(Object, IsBeside);
        if (Story is not null) SidePanelLayout.Put(Story.room, IsBeside, raisedBy: SpeechFoot + more - Story.content.Position.Y);
        if (Story is { ViewModel.ShouldDisplay: true } && screens.TopScreen is InfoTooltipView card) MakeRoomFor(card.mainTooltip.Reach, Story);
    }

    /// Who explains a card doesn't hide behind it: he goes up or down, and leaves the board free.
    void MakeRoomFor(SKRect card, CharacterStoryDialogView speaker)
    {
        var (speech, (first, last)) = (speaker.Places, Object.WindowBounds);
        var column = SKRect.Inflate(speech.Aggregate(SKRect.Union), 1, 0);
        var way = SpeechPositionFinder.Find(speech, new(column.Left, first.Y, column.Right, last.Y), [card], words: []);
        speaker.room.Position += way with { Y = -way.Y };
    }
}
