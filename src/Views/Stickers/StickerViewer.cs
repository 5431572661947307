/*
 * Shows one sticker of a set enlarged and lets the player page through that set with two arrows or
 * the keyboard. UpdatePayload must run before ReloadScreenData, because it only stores the request
 * that ShowCurrent then draws. Paging replaces the stored request with a copy that has another
 * index and draws again, so `shown` alone decides which sticker is visible. StickerViewerScene
 * builds the slot, arrows and labels and passes them to the view.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players.Seasons;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Stickers;

/// The sticker to show enlarged, given by its set and its index there.
public sealed record StickerViewerRequest(StickerAlbumConfigObject Album, StickerSetData Set, int Index);

/// Shows a single sticker enlarged, with buttons to the next and previous one.
public sealed class StickerCardViewer : ModalPopup, IUIControllerView<StickerViewerRequest>, IUpdate
{
    const float CardWidth = 440;

    [Inject] readonly IStickerAlbumManager albums = null!;
    [Inject] readonly ISeasonManager seasons = null!;
    [Inject] readonly Keyboard keyboard = null!;

    StickerViewerRequest shown = null!;

    public required SceneObject cardSlot { get; init; }
    public required Button previousButton { get; init; }
    public required Button nextButton { get; init; }
    public required Label setName { get; init; }
    public required Label placeText { get; init; }

    /// <summary>
    /// Moves an index outside the set to the nearest end: with 9 stickers, 12 becomes 8 and -1
    /// becomes 0. The set needs at least one sticker, since Math.Clamp throws if the maximum is
    /// below the minimum.
    /// </summary>
    public void UpdatePayload(StickerViewerRequest payload) => shown = payload with { Index = Math.Clamp(payload.Index, 0, payload.Set.Stickers.Count - 1) };

    public override void ReloadScreenData() => ShowCurrent();

    public void Update()
    {
        if (keyboard.PageStep is not 0 and var step && IsFocused) Step(step);
    }

    protected override void OnCreate()
    {
        previousButton.Clicked += () => Step(-1);
        nextButton.Clicked += () => Step(1);
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => seasons.OnSeasonEnded += CloseIfShowing, () => seasons.OnSeasonEnded -= CloseIfShowing);         // the album ends with the season
    }

    /// Shows the next or previous sticker. After the last one, continues with the first.
    void Step(int step)
    {
        var count = shown.Set.Stickers.Count;
        // Adding count keeps the sum from going negative, since % would keep the minus sign: with
        // 9 stickers, a step of -1 from index 0 gives (0 - 1 + 9) % 9 = 8.
        shown = shown with { Index = (shown.Index + step + count) % count };
        ShowCurrent(isStep: true);
    }

    void ShowCurrent(bool isStep = false)
    {
        var (album, set, index) = shown;
        var sticker = set.Stickers[index];
        // Without a save for this album the sticker counts as missing, so StickerCard draws its
        // placeholder.
        var count = albums.TryGetSave(album.AlbumId, out var save) ? save.GetCount(sticker.Id) : 0;
        var place = cardSlot.Clear().Child("Card").Fill();
        place = isStep ? place.FadesIn() : place.Rises();
        var card = place.StickerCard(sticker, count, CardWidth);
        if (count > 0) card.Pulses(least: 1, most: 1.015f, seconds: 3.2f, pause: 0);
        else card.Text("Stickers.MissingStickerHint", TextStyles.Bright(32)).AutoSize(20).Bottom(360, 48, y: 156);
        setName.Text = set.TitleLocKey.Translate();
        placeText.Text = $"{index + 1} / {set.Stickers.Count}";
        // Runs for missing stickers too, as it doesn't depend on count.
        albums.MarkStickerSeen(album.AlbumId, sticker.Id);
    }
}

public static class StickerViewerScene
{
    public const string Name = "StickerViewerScene";

    [SceneBuilder(Name)]
    public static StickerCardViewer Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        root.Paint(new Glow(0xFFF3C0, .5f)).Center(900, 900, y: 40);
        var slot = root.Child("CardSlot").Center(440, 600, y: 40);
        return root.Add(new StickerCardViewer
        {
            background = backdrop.Touchable(),
            closeButton = root.CloseButton().Center(x: 214, y: 334),
            cardSlot = slot,
            previousButton = root.PageArrow(isNext: false).Center(x: -304, y: 40),
            nextButton = root.PageArrow(isNext: true).Center(x: 304, y: 40),
            setName = root.Text("", TextStyles.Title(46)).AutoSize(28).Center(560, 60, y: -312),
            placeText = root.Text("", TextStyles.Bright(30)).Center(200, 40, y: -366),
        });
    }
}
