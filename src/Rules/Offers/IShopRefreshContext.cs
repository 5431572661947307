using Game.Characters.Definitions;
using Game.LiveEvents;

namespace Game.Offers;

/// Why the offers are looked through again.
public interface IShopRefreshContext
{
    public sealed record PlayerLeveledUp(int StartingLevel, int EndLevel) : IShopRefreshContext;
    public sealed record PrestigeLeveledUp(int StartingLevel, int EndLevel) : IShopRefreshContext;
    public sealed record CharacterJoined(IReadOnlyList<CharacterBaseData> CharactersData) : IShopRefreshContext;
    public sealed record InsufficientFunds(IReadOnlyList<MissingResource> MissingResources) : IShopRefreshContext;
    public sealed record LiveEventsAdded(IReadOnlyList<LiveEventData> LiveEvents) : IShopRefreshContext;
    public sealed record EmpireCastleStructureLevelUp(int NewLevel) : IShopRefreshContext;
}
