/*
 * Maps two top panel currencies to delegates that read the active album at each call, so that a
 * change of album needs no new source. Without an active album, both amounts are 0 and fixed icon
 * names are used.
 */
using Game.Currencies;
using Game.Stickers.Opening;
using Infrastructure.Signals;

namespace Game.Stickers;

/// Provides the amounts of the active sticker album's currencies for the top panel: star dust, which buys rewards, and jokers, which replace missing
/// stickers.
sealed class StickerCurrencyBarSource(IStickerAlbumManager albums, IProjectContextSignalBus signals) : ICurrencyBarValueSource
{
    /// <summary>
    /// Star dust listens to opened packs as well as album changes, jokers only to album changes.
    /// Other currencies get null.
    /// </summary>
    public CurrencyBarValueSource? For(TopPanelCurrency currency) => currency switch
    {
        TopPanelCurrency.StickerStarDust => new(() => albums.ActiveAlbum is { } album && albums.TryGetSave(album.AlbumId, out var save) ? save.starDust : 0,
            () => albums.ActiveAlbum?.StarDustIcon ?? "star-dust", OnChange + OnOpenedPacks),
        TopPanelCurrency.StickerJokers =>
            new(() => albums.ActiveAlbum is { } album ? albums.GetJokerCount(album.AlbumId) : 0, () => albums.ActiveAlbum?.JokerIcon ?? "joker", OnChange),
        _ => null,
    };

    CurrencyBarValueSource.Watcher OnChange => (subscriptions, onChanged) =>
    {
        // Ignores the id, so a change of any album causes a refresh. Both lambdas below name this
        // function, so that -= removes what += added.
        void NotifyChanged(int albumId) => onChanged(false);
        subscriptions.To(() => albums.AlbumChanged += NotifyChanged, () => albums.AlbumChanged -= NotifyChanged);
    };

    CurrencyBarValueSource.Watcher OnOpenedPacks => (subscriptions, onChanged) => subscriptions.To<StickerPacksOpenedSignal>(signals, _ => onChanged(false));
}
