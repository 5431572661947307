namespace Game.Characters.Talents;

public sealed class TalentTreeData
{
    public IReadOnlyList<TalentsTierData> TalentTiers { get; init; } = [];
}

/// A player chooses one of these.
public sealed class TalentsTierData
{
    public IReadOnlyList<CharacterTalentBaseData> TalentOptions { get; init; } = [];
}
