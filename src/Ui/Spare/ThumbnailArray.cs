/*
 * Rebuilds its list from the data, with one thumbnail for each entry in the given order.
 */
using Engine;
using Game.Pools;
using Infrastructure.Logging;

namespace Game.Spare;

/// A row of rewards with descriptions.
public sealed class ThumbnailArray(TemplateListItemManager<Thumbnail> thumbnails) : Component
{
    public void Init(IReadOnlyList<ThumbnailData>? data)
    {
        // Null or empty data returns before DeleteAll, so the previous thumbnails stay.
        if (data is not { Count: > 0 })
        {
            VududuzLogger.LogError("Invalid thumbnails collection");
            return;
        }
        thumbnails.DeleteAll();
        foreach (var one in data) thumbnails.CreateItem().Init(one);
    }
}
