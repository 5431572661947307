namespace Game.Summons.Server;

/// The result of a summon, as determined by the game or recorded by the server. The names are part of the server's protocol.
public sealed class SummonResultDto
{
    public int summonId;

    /// The number of results that the player had got from this type of summon before this one.
    public int summonSerial;

    /// The id of the hero or dragon. For sticker packs, the id of the sticker.
    public int summonedHeroId;
    public int extraHeroId;
    public int summonedHeroRarity;

    /// The number of shards that the summon has given. 0 for a whole character, null if the server hasn't recorded it.
    public int? summonedHeroAmount;
    public int? extraHeroAmount;
}

public sealed class GetSummonsInfoResponseDto
{
    public Dictionary<int, SummonResultDto>? summons;
}

public sealed class PerformSummonsResponseDto
{
    public SummonResultDto[]? summons;
}
