using Game.Characters;

namespace Game.Players;

public partial interface IPlayer
{
    const int PARTY_MAX_SIZE = 5;

    event Action? onPartyChanged;

    /// Others belong to the party now, or its members have become stronger or weaker.
    event Action? onPartyMembersChanged;
    event Action? onPlayerCharactersAmountChanged;
    event Action? onShouldShowUpgradableChanged;

    event Action<ICharacter>? OnCharacterLevelUp;
    event Action<ICharacter>? OnCharacterRankUp;
    event Action<ICharacter>? OnCharacterAscended;

    /// The flag is true when the newcomer shall not be celebrated.
    event Action<ICharacter, bool>? OnCharacterJoinedPlayer;
    event Action<ICharacter>? OnCharacterRemovedFromPlayer;
    event Action<ICharacter>? OnDragonJoinedPlayer;

    /// All heroes, in the order in which they came.
    IReadOnlyList<ICharacter> AllCharacters { get; }
    IReadOnlyList<ICharacter> AllDragons { get; }
    PlayerCharactersLookupService CharactersLookupService { get; }

    /// Above the serial numbers of all who belong to the player.
    int NextCharacterId { get; }

    /// By their places.
    IReadOnlyList<ICharacter> Party { get; }

    /// Goes into battle with the party.
    ICharacter? Dragon { get; set; }

    /// Into the party, at this place or at any (-1), if there is room; else into the reserves. A second dragon of a kind becomes shards.
    bool AddCharacterToPlayer(ICharacter character, int position = -1, bool muteEvent = false, bool forceToReserves = false);

    /// From the party, or from work. A new hero joins without a word: it takes the first free place, and the book doesn't hear of it.
    void AddCharacterToReserves(ICharacter character);

    void RemoveCharacterFromPlayer(ICharacter character, bool force = false, bool shouldMarkAsSacrificed = false, bool shouldDeleteArtifacts = false);

    /// After characters have changed their places.
    void UpdateCharactersData();

    /// For a record that was changed by itself: all characters are made anew from it, and those from before are nobody's.
    void ForceReloadFromSavedData();

    void UpdatePartyMembers(bool updatePositions);

    /// Those who are chosen for a battle, wherever they are at home. Nobody's status changes.
    void SetParty(IEnumerable<ICharacter> members);
    void NotifyPartyUpdated();

    /// What those who came back from a battle have learned, by their serial numbers.
    void SpreadExperience(IReadOnlyDictionary<int, int> experience);

    /// The highest place in the reserves that was ever taken.
    int GetMaxReservesPosition();
}
