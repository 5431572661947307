/*
 * Reports a joker's use as an analytics event, with 0 as the set if none is given;
 * StickerAlbumFinalizer passes true for isAuto.
 */
using Game.Analytics;

namespace Game.Stickers;

static class StickerAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportJokerUsed(StickerAlbumConfigObject album, StickerData sticker, StickerSetData? set, bool isAuto)
            => analytics.Report("StickerJokerUsed",
            ("GameSource", "StickerJoker"), ("album", album.AnalyticsName), ("stickerId", sticker.Id),
            ("stars", sticker.Stars), ("set", set?.Id ?? 0), ("auto", isAuto));
    }
}
