namespace Game.Characters.Talents;

public sealed class TalentTreeData
{
    public IReadOnlyList<TalentsTierData> TalentTiers { get; init; } = [];
}

/// A tier of the talent tree. The player chooses one of its talents.
public sealed class TalentsTierData
{
    public IReadOnlyList<CharacterTalentBaseData> TalentOptions { get; init; } = [];
}
