/*
 * Lets the player combine a symbol, a color and a shape into a banner. OnCreate fills the three
 * lists and connects them to Change, which writes each pick into a working copy and redraws the
 * preview. InitAndDisplay begins a session with a new copy and callback, and OnSaveClicked hands
 * that copy over.
 */
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Infrastructure.Wiring;

namespace Game.Guilds.Banners;

/// A dialog for designing a guild banner. The result is passed to the caller if the player confirms it.
public sealed class GuildEditBannerDialog : ModalPopup
{
    [Inject] readonly IGuildSpritesProvider sprites = null!;
    GuildBannerData? bannerData;
    Action<GuildBannerData>? onSave;

    public required GuildBanner guildBanner { get; init; }
    public required ScrollSelection<int> symbolSelection { get; init; }
    public required ScrollSelection<string> colorSelection { get; init; }
    public required ScrollSelection<int> shapeSelection { get; init; }
    public required ActionButton saveButton { get; init; }

    GuildBannerSprites Parts => sprites.BannerSprites;

    public void InitAndDisplay(GuildBannerData banner, Action<GuildBannerData> onSave)
    {
        Show();
        // Copying keeps the caller's banner unchanged if the player closes the dialog without
        // saving. The copy is set before the selections, so any change they raise lands in it and
        // not in the banner of an earlier session.
        bannerData = new() { shape = banner.shape, color = banner.color, symbol = banner.symbol };
        this.onSave = onSave;
        var color = GuildBannerSprites.GetColorFromGuildBannerColorString(banner.color);
        // These indexes fit the lists only because OnCreate adds the parts in their own order and
        // leaves none out.
        symbolSelection.SelectIndex(Parts.GetSymbolIndexByValue(banner.symbol, 0), focus: true);
        colorSelection.SelectIndex(Parts.GetColorIndexByValue(color, 0), focus: true);
        shapeSelection.SelectIndex(Parts.GetShapeIndexByValue(banner.shape, 0), focus: true);
        guildBanner.DisplayBanner(bannerData);
    }

    protected override void OnCreate()
    {
        foreach (var symbol in Parts.Symbols) symbolSelection.AddItem(new IconPicture(symbol.Sprite ?? "close"), symbol.Value);
        foreach (var color in Parts.Colors) colorSelection.AddItem(new ColorSwatch(color), GuildBannerSprites.ToBannerColorString(color));
        // Shapes are previewed in the last color, so the color list must not be empty.
        foreach (var shape in Parts.Shapes) shapeSelection.AddItem(new GuildBannerPicture(shape.Outline, Parts.Colors[^1], Symbol: null), shape.Value);
        symbolSelection.onSelectionChanged += value => Change(banner => banner.symbol = value);
        colorSelection.onSelectionChanged += value => Change(banner => banner.color = value);
        shapeSelection.onSelectionChanged += value => Change(banner => banner.shape = value);
        saveButton.Clicked += OnSaveClicked;
    }

    void Change(Action<GuildBannerData> change)
    {
        // There is nothing to change until InitAndDisplay has supplied a banner.
        if (bannerData is null) return;
        change(bannerData);
        guildBanner.DisplayBanner(bannerData);
    }

    void OnSaveClicked()
    {
        if (bannerData is not null) onSave?.Invoke(bannerData);
        Close();
    }
}
