using Game.Characters.Definitions;
using Game.LiveEvents;

namespace Game.Offers;

/// The reason for updating the shop's offers, such as a new player level or a missing resource.
public interface IShopRefreshContext
{
    sealed record PlayerLeveledUp(int StartingLevel, int EndLevel) : IShopRefreshContext;
    sealed record PrestigeLeveledUp(int StartingLevel, int EndLevel) : IShopRefreshContext;
    sealed record CharacterJoined(IReadOnlyList<CharacterBaseData> CharactersData) : IShopRefreshContext;
    sealed record InsufficientFunds(IReadOnlyList<MissingResource> MissingResources) : IShopRefreshContext;
    sealed record LiveEventsAdded(IReadOnlyList<LiveEvent> LiveEvents) : IShopRefreshContext;
    sealed record EmpireCastleStructureLevelUp(int NewLevel) : IShopRefreshContext;
}
