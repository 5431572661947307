/*
 * Fulfils the IPlayer contract with neutral answers, so that code which asks for the owner of a
 * character works without a real player. Queries return zero, false, null or empty lists, and
 * methods that would change the player return without storing anything. State is only held in
 * `data`, which each instance creates for itself, and in the few settable properties. The statuses
 * go from the constructor straight to the base class ListStatusesProvider. A member added to
 * IPlayer without a default body needs an equally harmless answer here.
 */
using Game.Arena;
using Game.Characters;
using Game.Inbox;
using Game.Players.Energy;
using Game.Players.Statuses;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.Shop;
using static Game.Rewards.ExperienceHolder;

namespace Game.Players;

/// The owner of characters that don't belong to the local player, such as opponents and previews. Only provides their global statuses. All other members do
/// nothing.
#pragma warning disable CS0067 // the events of this placeholder are never raised
public sealed class FakePlayer(IEnumerable<PotentialStatus>? globalStatuses = null) : ListStatusesProvider(globalStatuses), IPlayer
{
    /// <summary>
    /// Listeners can subscribe to these events as with a real player, but code that waits for one
    /// of them to continue will wait forever.
    /// </summary>
    public event Action? onPlayerStateChanged;
    public event Action? onPlayerGoldChanged;
    public event Action? onPlayerDiamondsChanged;
    public event Action? onPlayerInventoryChanged;
    public event Action<string>? onDeckCurrencyChanged;
    public event Action? OnCollectedRewards;
    public event Action<string>? onPlayerDailyPackUpdated;
    public event Action<string>? OnPlayerDailyPackAdded;
    public event Action? onPartyChanged;
    public event Action? onPartyMembersChanged;
    public event Action? onPlayerCharactersAmountChanged;
    public event Action? onShouldShowUpgradableChanged;
    public event Action<ICharacter>? OnCharacterLevelUp;
    public event Action<ICharacter>? OnCharacterRankUp;
    public event Action<ICharacter>? OnCharacterAscended;
    public event Action<ICharacter, bool>? OnCharacterJoinedPlayer;
    public event Action<ICharacter>? OnCharacterRemovedFromPlayer;
    public event Action<ICharacter>? OnDragonJoinedPlayer;
    public event Action<KnownHeroData>? onNewKnownCharacter;
    public event Action<KnownHeroData>? onKnownCharacterCollected;
    public event Action<int>? onPlayerStartedQuest;
    public event Action<int>? onPlayerClaimedQuest;
    public event Action? onOnlinePlayerMuteChanged;
    public event Action? OnGuildMessageLastReadTimeChanged;
    public event StatusChangedEvent? onLevelUp;
    public event Action<ExperienceHolder, ExperienceSource>? onXpChanged;

    /// <summary>
    /// Never null, so that callers can read nested values without a check. It starts with the
    /// defaults of PlayerData, and nothing here fills it from a save.
    /// </summary>
    public PlayerData data { get; } = new();
    /// <summary>
    /// Null even though `data` exists, so callers must check it before use.
    /// </summary>
    public PlayerSaveData? savedData => null;
    /// <summary>
    /// This and the other settable properties keep what is assigned to them, unlike the methods
    /// below, which discard their arguments.
    /// </summary>
    public string? name { get; set; }
    public string? UserId { get; set; }
    public PlayerStates playerState { get; set; }
    public DateTime LastLogin { get; set; }
    public DateTime SessionStartTime { get; set; }
    public bool DidVisitGuildTabThisSession { get; set; }

    /// <summary>
    /// The lists are empty instead of null, so loops over them simply end. Access by index, such as
    /// to the first member of the party, throws.
    /// </summary>
    public IReadOnlyList<ICharacter> AllCharacters => [];
    public IReadOnlyList<ICharacter> AllDragons => [];
    public IReadOnlyList<ICharacter> Party => [];
    public PlayerCharactersLookupService CharactersLookupService { get; } = new();
    /// <summary>
    /// An assigned dragon is kept here, but doesn't appear in AllDragons.
    /// </summary>
    public ICharacter? Dragon { get; set; }
    /// <summary>
    /// Stays 0 and doesn't count up, so it can't be used to give several characters different
    /// serial numbers.
    /// </summary>
    public int NextCharacterId => 0;

    public int Level => 0;
    public int MaxLevel => 0;
    public bool HasMoreLevels => false;
    public bool ShouldGainXP => false;
    public int ExperienceTowardsNextLevel => 0;
    /// <summary>
    /// Code that divides by this value to show progress has to handle zero.
    /// </summary>
    public int ExperienceForNextLevel => 0;
    public int ExperienceNeededForNextLevel => 0;
    public int TotalXp => 0;
    /// <summary>
    /// Returns this object itself, so the displayed progress consists of the same zeros as above.
    /// </summary>
    public IExperienceHolder DisplayProgress => this;
    public bool StartPrestige() => false;
    public bool GainExperience(int experience, ExperienceSource source) => false;
    public bool GainExperience(int experience, ExperienceSource source, bool showLevelUpScreen) => false;
    public void SetExperienceTowardsNextLevel(int value, ExperienceSource source) { }
    public void IncreaseLevelTo(int targetLevel) { }

    public long gold => 0;
    public long diamonds => 0;
    /// <summary>
    /// Refuses every payment, even with an amount of 0 or with allowDebt. Callers that give goods
    /// only after a successful payment therefore give nothing.
    /// </summary>
    public bool TrySpend(PurchaseCurrency currency, int amount, string sink, int consumableCurrencyId = 0, bool allowDebt = false) => false;
    public void AddGold(int goldToAdd) { }
    public void AddDiamonds(int diamondsToAdd) { }
    /// <summary>
    /// Builds a new entry with amount 0 on each call instead of returning null. It belongs to no
    /// inventory, so changes to it are lost.
    /// </summary>
    public PlayerConsumableItem GetInventoryReference(int itemID, PurchaseableItemTypes itemType) => new(itemType, itemID, 0);
    /// <summary>
    /// The returned amount is 0, whatever amount was requested, because nothing is added.
    /// </summary>
    public PlayerConsumableItem AddItemToInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false) => new(type, itemId, 0);
    public void SubtractItemFromInventory(PurchaseableItemTypes type, int itemId, int amount, bool isSilent = false) { }
    public void AddHeroShards(int characterId, int amount) { }
    public void ReduceHeroShards(int characterId, int amount) { }
    public void SetDeckCurrency(string eventId, int amount) { }
    public void UseRefillEnergyItem(IPlayerEnergyManager.EnergyType energyType) { }

    /// <summary>
    /// Drops the reward without an error and without raising OnCollectedRewards, so callers can't
    /// tell that nothing was received.
    /// </summary>
    public void CollectReward(PlayerReward reward, GameSource source, bool shouldSave = false, string? sourceDetails = null) { }
    public void CollectRewards(IReadOnlyList<PlayerReward> rewards, GameSource source, string? sourceDetails = null) { }
    public void RefundReward(PlayerReward rewardToTake) { }
    public void AddRewardsPack(PlayerRewardsPackData rewardsPack) { }
    /// <summary>
    /// The tier is null, so callers must check it before they show or use it.
    /// </summary>
    public (PlayerRewardsTier? tier, int day) CollectRewardPack(PlayerRewardsPackData pack) => (null, 0);

    /// <summary>
    /// For a real player, false means that he already owns the dragon. Here it is returned for each
    /// character, and the character isn't stored.
    /// </summary>
    public bool AddCharacterToPlayer(ICharacter character, int position = -1, bool muteEvent = false, bool forceToReserves = false) => false;

    public void AddCharacterToReserves(ICharacter character) { }
    public void RemoveCharacterFromPlayer(ICharacter character, bool force = false, bool shouldMarkAsSacrificed = false, bool shouldDeleteArtifacts = false) { }
    public void UpdateCharactersData() { }
    public void ForceReloadFromSavedData() { }
    public void UpdatePartyMembers(bool updatePositions) { }
    /// <summary>
    /// The members aren't kept: Party is still empty afterwards.
    /// </summary>
    public void SetParty(IEnumerable<ICharacter> members) { }
    public void NotifyPartyUpdated() { }
    public void SpreadExperience(IReadOnlyDictionary<int, int> experience) { }
    public int GetMaxReservesPosition() => 0;
    public void AddKnownCharacter(
        ICharacter character, int level, bool isOwned, bool increaseDefeatCount = false,
        bool increaseRescuedCount = false, bool shouldHandleInflatedCharacter = false)
    { }
    public void HandleKnownCharacterCollected(KnownHeroData knownData) { }

    public bool StartQuest(int questID) => false;
    public bool ClaimQuest(int questID) => false;
    public void MuteOnlinePlayer(string userId, bool toMute) { }
    public void UpdateGuildMessageLastReadTime(long lastReadTime) { }
    /// <summary>
    /// The provider is discarded, so it adds nothing to the statuses given to the constructor.
    /// </summary>
    public void AddExternalStatusProvider(GlobalStatusType type, IStatusesProvider statusesProvider) { }
    public bool AddMessageToCache(ArenaMessage message, bool increaseActionCounter = true) => false;
}
