/*
 * Shows one item's title, picture and description above a list of its sources. LoadState takes the
 * view model and draws the fixed parts; Refresh asks the options provider for the rows and fits
 * the dialog's height to them. A tap goes through Choose back to the provider, which closes
 * screens as the row demands and runs its action. Closing without a choice is reported to
 * analytics.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Analytics;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Players.Seasons;
using Game.Pools;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Pictures;
using Infrastructure.Wiring;

namespace Game.GetMore;

/// The dialog that lists where the player can get more of an item. The list is updated whenever the dialog gets the focus.
public sealed class GetMoreGenericView : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly GetMoreOptionsProvider guide = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly ISeasonManager seasons = null!;
    /// <summary>
    /// Null until LoadState has run; Refresh and OnScreenClosing do nothing without it.
    /// </summary>
    GetMoreGenericViewModel? viewModel;
    bool hasChosen;

    public required SceneObject dialog { get; init; }
    public required SceneObject titlePlace { get; init; }
    public required SpriteGraphic mainImage { get; init; }
    public required Label description { get; init; }
    public required SceneObject rows { get; init; }
    public required Scroll contentScroll { get; init; }
    public required SceneObject emptyText { get; init; }

    public override bool IsSingleInstance => true;

    /// The currencies for the top bar. Null if the dialog has none of its own; the top bar then stays unchanged.
    public override TopPanelController? TopPanelController => viewModel?.TopPanelCurrencies is null ? null : base.TopPanelController;

    /// <summary>
    /// Created on first use, because `rows` is set by the object initializer and isn't available
    /// yet when field initializers run.
    /// </summary>
    TemplateListItemManager<QuickGoMenuOptionView> Rows => field ??= new(new(QuickGoMenuOptionView.Build), rows, poolSize: 7);

    /// <summary>
    /// Returns the same object that LoadState accepts, so a restored dialog is rebuilt from its
    /// view model and its rows are looked up afresh.
    /// </summary>
    public override object? SaveState() => viewModel;

    public override void LoadState(object state)
    {
        if ((viewModel = state.AssertIs<GetMoreGenericViewModel>()) is null) return;
        hasChosen = false;
        titlePlace.Clear().Ribbon(viewModel.Title, textSize: 44).Fill();
        description.Says(viewModel.Description).Rich();
        // An explicit sprite takes precedence over the reward's picture. With neither, the image
        // is cleared so that the previous item's picture doesn't remain.
        var picture = viewModel.MainSprite is { } icon ? new IconPicture(icon) : viewModel.AsReward is { } reward ? RewardUtils.RewardToSprite(reward) : null;
        if (picture is null) mainImage.Clear();
        else mainImage.Show(picture);
        // Works only after viewModel has been assigned above, since the TopPanelController
        // property returns null as long as the view model has no currencies.
        if (viewModel.TopPanelCurrencies is { } currencies)
            TopPanelController!.SetState(new(currencies, [TopPanelCurrency.Gold, TopPanelCurrency.Diamond]) { LtrShouldHidePlusSign = true });
        contentScroll.ScrollToTop();
        // Without focus the rows are left to OnGainedFocus, which calls Refresh anyway.
        if (IsFocused) Refresh();
    }

    protected override void OnEnable() => ListenWhileOn(() => seasons.OnSeasonEnded += CloseIfStickers, () => seasons.OnSeasonEnded -= CloseIfStickers);

    protected override void OnGainedFocus() => Refresh();

    protected override void OnScreenClosing()
    {
        // Null in place of a source type stands for closing without a choice.
        if (!hasChosen && viewModel is not null) analytics.ReportGetMoreDialogClicked(null, viewModel);
    }

    void Refresh()
    {
        if (viewModel is null) return;
        var found = guide.FindRows(viewModel);
        Rows.DeleteAll();
        foreach (var row in found)
            Rows.CreateItem().Init(new(GoOptionType.FullCustom, row.Title, row.Icon, () => Choose(row), preAction: null), row.IsOptionLocked);
        emptyText.SetActive(found.Count == 0);
        // HeightFor limits the count to between 2 and 5.4 rows: an empty list gets the height of
        // 2, and 8 rows get that of 5.4 and scroll.
        dialog.SizeDelta = dialog.SizeDelta with { Y = GetMoreGenericViewScene.HeightFor(found.Count) };
    }

    /// Closes dialogs about stickers when the season ends, since the album ends with it.
    void CloseIfStickers()
    {
        if (viewModel is { Type: GetMoreType.StickerPacks or GetMoreType.StickerJokers }) CloseIfShowing();
    }

    void Choose(GetMoreGenericListItemViewModel row)
    {
        // Set before the click is handled, because that may close this dialog at once, and
        // OnScreenClosing would then report that nothing was chosen.
        hasChosen = true;
        guide.HandleGetMoreClick(viewModel!, row, CloseIfShowing);
    }
}
