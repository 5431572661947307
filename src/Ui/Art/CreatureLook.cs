namespace Game.Art;

/// What is drawn as a whole, and dyed in these tones. The drawing stands in content/drawings/creatures.
public sealed record CreatureLook(string Drawing, IReadOnlyDictionary<string, Tone>? Tones = null)
{
    public Tone? Choose(string tone) => Tones != null && Tones.TryGetValue(tone, out var chosen) ? chosen : null;
}
