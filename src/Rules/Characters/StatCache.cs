namespace Game.Characters;

/// Answers about one character, each good for one generation.
sealed class StatCache
{
    readonly (float Value, int Generation)[] all = new (float, int)[(int)ModifierType.BlockExtraTurns + 1];
    readonly (float Value, int Generation)[] withoutProgression = new (float, int)[(int)ModifierType.BlockExtraTurns + 1];

    public bool TryGet(ModifierType type, StatFilter filter, int generation, out float value)
    {
        ref var kept = ref Slot(type, filter);
        value = kept.Value;
        return kept.Generation == generation + 1;
    }

    public float Keep(ModifierType type, StatFilter filter, int generation, float value)
    {
        Slot(type, filter) = (value, generation + 1);
        return value;
    }

    public void Clear()
    {
        Array.Clear(all);
        Array.Clear(withoutProgression);
    }

    ref (float Value, int Generation) Slot(ModifierType type, StatFilter filter) => ref (filter == StatFilter.All ? all : withoutProgression)[(int)type];
}
