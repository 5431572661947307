namespace Game.GetMore;

/// What the player can request more of. The comments name the metadata that a request needs.
public enum GetMoreType
{
    SummonTokens = 2,           // metadata: a SummonCurrency
    Heroes = 3,
    HeroSoul = 4,               // metadata: the rank, or 0 for all ranks
    Potion = 5,                 // metadata: a tuple (PotionClass, PotionType?)
    XpTome = 6,                 // metadata: a CharacterClasses value
    PillarsCurrency = 7,
    SkillScroll = 8,            // metadata: an ObjectRarity
    Shard = 9,                  // metadata: the id of the hero or dragon
    Accessories = 10,           // metadata: a CharacterFaction, or null
    RewardBooster = 11,         // metadata: a RewardsBoosterType
    ArtifactSet = 12,           // metadata: the id of the set
    ArtifactType = 13,          // metadata: an ArtifactType
    Gold = 14,                  // metadata: the required amount, or null
    SpecificArtifact = 15,      // metadata: a tuple (id of the set, ArtifactType)
    TalentItem = 16,            // metadata: a tuple (CharacterRoleCategory, TalentItemType?)
    DragonCoins = 17,
    DragonTooth = 18,
    DragonFood = 19,
    DragonEggs = 20,            // metadata: a SummonCurrency
    SpecificCharacter = 21,     // metadata: the character's id
    GenericCharacter = 22,      // metadata: a tuple (ObjectRarity?, CharacterFaction?, CharacterClasses?)
    GuildCurrency = 23,
    Wood = 24,                  // metadata: the required amount, or null
    Iron = 25,                  // metadata: the required amount, or null
    ConstructionSpeedup = 26,
    JokerShards = 27,           // metadata: an ObjectRarity
    Glyphs = 28,
    StickerPacks = 29,
    StickerJokers = 30,
}
