using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Drawing;
using Engine.Input;
using Game.Battles.Hud;
using Game.Battles.Map;
using Infrastructure.Waiting;

namespace Game.Battles.Board;

/// Shows the board of the current wave. The player can drag the view up and down a little.
public sealed class BattleCameraController : Component, IBattleCameraController, IDragHandler, ILateUpdate
{
    const float TransitionSeconds = 1, ScrollSpace = 2;

    /// The highest zoom of the battle map. Pictures are only enlarged a little in wide windows.
    const float Largest = 1, LargestInWideWindow = 1.25f;
    BoardLayout? layout;
    EdgeInsets margins, marginsBeside;
    (Vector2 Min, Vector2 Max) framed;
    float pan;
    int animationVersion;
    int? panFingerId;

    /// The camera that shows the battlefield. It is a component of the object that contains the board.
    public required Camera Camera { get; init; }

    /// The parts of the window that the HUD covers. The board is shown in the rest. The camera moves immediately, not only at the end of the frame, since a
    /// dialog that opens now uses this frame's image as its background.
    public EdgeInsets Covered
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            LateUpdate();
        }
    } = new(Top: 118, Bottom: BattleHudLayout.LowerHeight);

    /// True if dragons are displayed at the side of the board, because the board is then shown larger. Only possible if the HUD is beside the board.
    public bool HasDragonsBeside { get; private set; }

    public bool IsAnimating { get; private set; }
    public bool IsPanDisabled { get; set; }

    /// Shows the battle map at its first wave. The margins are the visible space around each board; marginsBeside is used if dragons are at its side.
    public void Show(BoardLayout layout, EdgeInsets margins, EdgeInsets marginsBeside)
    {
        (this.layout, this.margins, this.marginsBeside) = (layout, margins, marginsBeside);
        ShowWave(layout.Map.Waves[0], shouldAnimate: false, CancellationToken.None).Forget();
    }

    public async Task ShowWave(BattleMapWaveData wave, bool shouldAnimate, CancellationToken cancellationToken)
    {
        var (direction, start, startPan, goal) = (++animationVersion, framed, pan, layout!.AreaOf(wave));
        IsAnimating = shouldAnimate;
        try
        {
            if (shouldAnimate) await AnimationUtils.Over(TransitionSeconds, Step, cancellationToken);
        }
        finally
        {
            Step(1);
            if (direction == animationVersion) IsAnimating = false;
        }

        // If another movement has begun meanwhile, it continues from the current position.
        void Step(float share)
        {
            if (direction != animationVersion) return;
            framed = (Vector2.Lerp(start.Min, goal.Min, share), Vector2.Lerp(start.Max, goal.Max, share));
            pan = startPan * (1 - share);
            LateUpdate();
        }
    }

    public float ZoomWith(EdgeInsets covered)
        => IsBeside(covered) ? Math.Max(ZoomWith(covered, margins), ZoomWith(covered, marginsBeside)) : ZoomWith(covered, margins);

    /// Called every frame to follow changes of the window and the HUD. Centres the board in the window as far as the HUD allows.
    public void LateUpdate()
    {
        if (layout is null) return;
        HasDragonsBeside = IsBeside(Covered) && ZoomWith(Covered, marginsBeside) > ZoomWith(Covered, margins);
        var (min, max) = Around(framed, HasDragonsBeside ? marginsBeside : margins);
        var zoom = Zoom((min, max), Covered);
        var spare = (this.WindowSize.X - (max - min).X * zoom) / 2;
        var middle = new Vector2(Math.Min(0, spare - Covered.Right) + Math.Max(0, Covered.Left - spare), (Covered.Bottom - Covered.Top) / 2);
        Camera.Size = Object.Size.Y / 2 / zoom;
        Camera.Position = (min + max) / 2 - middle / zoom + new Vector2(0, pan);
    }

    static bool IsBeside(EdgeInsets covered) => covered.Height == 0;

    float ZoomWith(EdgeInsets covered, EdgeInsets margins)
    {
        var zoom = LargestInWideWindow;
        for (var wave = 0; wave < layout?.Map.Waves.Count; wave++) zoom = Math.Min(zoom, Zoom(Around(layout.AreaOf(layout.Map.Waves[wave]), margins), covered));
        return zoom;
    }

    static (Vector2 Min, Vector2 Max) Around((Vector2 Min, Vector2 Max) board, EdgeInsets margins)
        => (board.Min - new Vector2(margins.Left, margins.Bottom), board.Max + new Vector2(margins.Right, margins.Top));

    float Zoom((Vector2 Min, Vector2 Max) area, EdgeInsets covered)
    {
        var fit = (this.WindowSize - new Vector2(covered.Width, covered.Height)) / (area.Max - area.Min);
        return Math.Min(this.WindowSize.X > this.StageSize.X ? LargestInWideWindow : Largest, Math.Min(fit.X, fit.Y));
    }

    public void OnDragStart(Pointer pointer) => panFingerId ??= pointer.Finger;
    public void OnDragEnd() => panFingerId = null;

    /// Moves the board with the pointer. Disabled if the HUD is beside the board, since everything is visible then.
    public void OnDrag(Pointer pointer, Vector2 delta)
    {
        if (layout is null || IsAnimating || IsPanDisabled || pointer.Finger != (panFingerId ?? pointer.Finger)) return;
        var limit = IsBeside(Covered) ? 0 : ScrollSpace * BoardLayout.TileSize.Y;
        pan = Math.Clamp(pan - delta.Y * 2 * Camera.Size / Object.Size.Y, -limit, limit);
    }
}
