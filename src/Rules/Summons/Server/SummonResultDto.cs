namespace Game.Summons.Server;

/// One summon, as the game rolled it or the server has it on record. Its members go over the wire by their names.
public sealed class SummonResultDto
{
    public int summonId;

    /// How many came out of this summon before.
    public int summonSerial;

    /// Of a sticker pack: a sticker.
    public int summonedHeroId;
    public int extraHeroId;
    public int summonedHeroRarity;

    /// Shards; 0 for somebody whole.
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
