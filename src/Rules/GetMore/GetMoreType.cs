namespace Game.GetMore;

/// What the player can ask for. The comments tell which metadata a request needs.
public enum GetMoreType
{
    SummonTokens = 2,           // SummonCurrency
    Heroes = 3,
    HeroSoul = 4,               // the rank, 0 for all
    Potion = 5,                 // (PotionClass, PotionType?)
    XpTome = 6,                 // CharacterClasses
    PillarsCurrency = 7,
    SkillScroll = 8,            // ObjectRarity
    Shard = 9,                  // the id of the hero or dragon
    Accessories = 10,           // CharacterFaction, or none
    RewardBooster = 11,         // RewardsBoosterType
    ArtifactSet = 12,           // the id of the set
    ArtifactType = 13,          // ArtifactType
    Gold = 14,                  // the amount that is needed, or none
    SpecificArtifact = 15,      // (the id of the set, ArtifactType)
    TalentItem = 16,            // (CharacterRoleCategory, TalentItemType?)
    DragonCoins = 17,
    DragonTooth = 18,
    DragonFood = 19,
    DragonEggs = 20,            // SummonCurrency
    SpecificCharacter = 21,     // the id
    GenericCharacter = 22,      // (ObjectRarity?, CharacterFaction?, CharacterClasses?)
    GuildCurrency = 23,
    Wood = 24,                  // as gold
    Iron = 25,                  // as gold
    ConstructionSpeedup = 26,
    JokerShards = 27,           // ObjectRarity
    Glyphs = 28,
    StickerPacks = 29,
    StickerJokers = 30,
}
