using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Widgets.Audio;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// Opens sticker packs one after another and turns the cards, with the best one last. The stickers are already in the album.
public sealed partial class StickerPackReveal : PresentableScreen, IUIControllerView<StickerRevealSession>
{
    internal const float PackSize = 330;

    /// The vertical centre of the sticker cards that are turned over when a pack is opened, relative to the top of the page.
    internal const float Middle = 640;

    const float CardWidth = 200, CardHeight = CardWidth * CardPanelElements.StickerShape, FastSpeed = 6;
    const int GreatStars = 4;

    [Inject] readonly IStickerAlbumManager albums = null!;
    [Inject] readonly AudioManager audio = null!;

    StickerRevealSession? reveal;
    TaskCompletionSource? tap;
    float packSpeed = 1;

    /// Notifications wait while the player opens sticker packs.
    public override bool ShowsPrize => true;

    public required Button tapButton { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required SceneObject packsLeft { get; init; }
    public required Label packsLeftText { get; init; }
    public required SceneObject glow { get; init; }
    public required SpriteGraphic pack { get; init; }
    public required SceneObject stage { get; init; }
    public required SceneObject waiting { get; init; }
    public required SceneObject tapHint { get; init; }
    public required ActionButton collectButton { get; init; }

    public void UpdatePayload(StickerRevealSession payload)
    {
        reveal?.End();
        reveal = payload;
        payload.IsShown = true;
    }

    /// The back key doesn't close the screen on which sticker packs are opened.
    public override bool OnBackCloseAttempt() => false;

    protected override void OnCreate()
    {
        tapButton.Clicked += HandleTap;
        collectButton.Clicked += HandleTap;
    }

    protected override void OnEnable() => _ = Run(Play);

    protected override void OnDisable()
    {
        stage.Clear();
        reveal?.End();
        reveal = null;
    }
}
