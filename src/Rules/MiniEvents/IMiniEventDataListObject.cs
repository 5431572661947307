using Game.Offers;

namespace Game.MiniEvents;

/// All mini events as they are written.
public interface IMiniEventDataListObject
{
    /// Those that are sold in them.
    IReadOnlyList<OfferData> Offers { get; }
}
