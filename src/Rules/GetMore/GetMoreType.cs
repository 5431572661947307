namespace Game.GetMore;

/// What the player can request more of. The comments name the metadata that a request needs.
public enum GetMoreType
{
    SummonTokens = 2,           // a request for more names a SummonCurrency
    Heroes = 3,
    HeroSoul = 4,               // a request for more names the rank, or 0 for all ranks
    Potion = 5,                 // a request for more names a tuple (PotionClass, PotionType?)
    XpTome = 6,                 // a request for more names a CharacterClasses value
    PillarsCurrency = 7,
    SkillScroll = 8,            // a request for more names an ObjectRarity
    Shard = 9,                  // a request for more names the id of the hero or dragon
    Accessories = 10,           // a request for more names a CharacterFaction, or null
    RewardBooster = 11,         // a request for more names a RewardsBoosterType
    ArtifactSet = 12,           // a request for more names the id of the set
    ArtifactType = 13,          // a request for more names an ArtifactType
    Gold = 14,                  // a request for more names the required amount, or null
    SpecificArtifact = 15,      // a request for more names a tuple (id of the set, ArtifactType)
    TalentItem = 16,            // a request for more names a tuple (CharacterRoleCategory, TalentItemType?)
    DragonCoins = 17,
    DragonTooth = 18,
    DragonFood = 19,
    DragonEggs = 20,            // a request for more names a SummonCurrency
    SpecificCharacter = 21,     // a request for more names the character's id
    GenericCharacter = 22,      // a request for more names a tuple (ObjectRarity?, CharacterFaction?, CharacterClasses?)
    GuildCurrency = 23,
    Wood = 24,                  // a request for more names the required amount, or null
    Iron = 25,                  // a request for more names the required amount, or null
    ConstructionSpeedup = 26,
    JokerShards = 27,           // a request for more names an ObjectRarity
    Glyphs = 28,
    StickerPacks = 29,
    StickerJokers = 30,
}
