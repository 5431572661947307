namespace Game.GetMore;

/// What the player can request more of. The comments name the metadata that such a request needs.
public enum GetMoreType
{
    SummonTokens = 2,           // the metadata of a request is a SummonCurrency
    Heroes = 3,
    HeroSoul = 4,               // the metadata of a request is the rank, or 0 for all ranks
    Potion = 5,                 // the metadata of a request is a tuple (PotionClass, PotionType?)
    XpTome = 6,                 // the metadata of a request is a CharacterClasses value
    PillarsCurrency = 7,
    SkillScroll = 8,            // the metadata of a request is an ObjectRarity
    Shard = 9,                  // the metadata of a request is the id of the hero or dragon
    Accessories = 10,           // the metadata of a request is a CharacterFaction, or null
    RewardBooster = 11,         // the metadata of a request is a RewardsBoosterType
    ArtifactSet = 12,           // the metadata of a request is the id of the set
    ArtifactType = 13,          // the metadata of a request is an ArtifactType
    Gold = 14,                  // the metadata of a request is the required amount, or null
    SpecificArtifact = 15,      // the metadata of a request is a tuple (id of the set, ArtifactType)
    TalentItem = 16,            // the metadata of a request is a tuple (CharacterRoleCategory, TalentItemType?)
    DragonCoins = 17,
    DragonTooth = 18,
    DragonFood = 19,
    DragonEggs = 20,            // the metadata of a request is a SummonCurrency
    SpecificCharacter = 21,     // the metadata of a request is the character's id
    GenericCharacter = 22,      // the metadata of a request is a tuple (ObjectRarity?, CharacterFaction?, CharacterClasses?)
    GuildCurrency = 23,
    Wood = 24,                  // the metadata of a request is the required amount, or null
    Iron = 25,                  // the metadata of a request is the required amount, or null
    ConstructionSpeedup = 26,
    JokerShards = 27,           // the metadata of a request is an ObjectRarity
    Glyphs = 28,
    StickerPacks = 29,
    StickerJokers = 30,
}
