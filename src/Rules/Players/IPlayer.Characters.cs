using Game.Characters;

namespace Game.Players;

public partial interface IPlayer
{
    const int PARTY_MAX_SIZE = 5;

    event Action? onPartyChanged;

    /// Raised when the members of the party have changed, or when one of them has become stronger.
    event Action? onPartyMembersChanged;
    event Action? onPlayerCharactersAmountChanged;
    event Action? onShouldShowUpgradableChanged;

    event Action<ICharacter>? OnCharacterLevelUp;
    event Action<ICharacter>? OnCharacterRankUp;
    event Action<ICharacter>? OnCharacterAscended;

    /// Raised when a hero has joined the player. The flag is true if he must not be announced.
    event Action<ICharacter, bool>? OnCharacterJoinedPlayer;
    event Action<ICharacter>? OnCharacterRemovedFromPlayer;
    event Action<ICharacter>? OnDragonJoinedPlayer;

    /// All heroes of the player, in the order in which he received them.
    IReadOnlyList<ICharacter> AllCharacters { get; }
    IReadOnlyList<ICharacter> AllDragons { get; }
    PlayerCharactersLookupService CharactersLookupService { get; }

    /// The next free serial number for a new character.
    int NextCharacterId { get; }

    /// The members of the party, sorted by position.
    IReadOnlyList<ICharacter> Party { get; }

    /// The dragon that fights together with the party.
    ICharacter? Dragon { get; set; }

    /// Adds a character to the party, at the given position or at any (-1). Without a free place it goes to the reserves. False if the player already owns
    /// this dragon; he then gets shards instead. muteEvent is only passed on to the listeners of OnCharacterJoinedPlayer.
    bool AddCharacterToPlayer(ICharacter character, int position = -1, bool muteEvent = false, bool forceToReserves = false);

    /// Moves a hero from the party or an assignment to the reserves. If the hero is new, it is added without events and without an entry in the hero book.
    void AddCharacterToReserves(ICharacter character);

    void RemoveCharacterFromPlayer(ICharacter character, bool force = false, bool shouldMarkAsSacrificed = false, bool shouldDeleteArtifacts = false);

    /// Copies the characters to the saved data. Must be called after characters have been assigned to another task, such as the party, or have changed places
    /// in the party.
    void UpdateCharactersData();

    /// Must be called after the saved characters were changed directly. Creates all characters again, so existing references become invalid.
    void ForceReloadFromSavedData();

    void UpdatePartyMembers(bool updatePositions);

    /// Replaces the members of the party with which the player fights the next battle. Their Status, which tells to what a hero is assigned, doesn't change.
    void SetParty(IEnumerable<ICharacter> members);
    void NotifyPartyUpdated();

    /// Gives characters the experience that they have gained in a battle, by serial number.
    void SpreadExperience(IReadOnlyDictionary<int, int> experience);

    /// The highest position in the list of reserves that any of the player's heroes had in this session. Heroes have a position there even while they are in
    /// a party.
    int GetMaxReservesPosition();
}
