namespace Game.Art;

/// The look of a creature that isn't assembled from parts: a drawing in content/drawings/creatures, and colours for it.
public sealed record CreatureLook(string Drawing, IReadOnlyDictionary<string, RgbColor>? Tones = null)
{
    public RgbColor? Choose(string tone) => Tones != null && Tones.TryGetValue(tone, out var chosen) ? chosen : null;
}
