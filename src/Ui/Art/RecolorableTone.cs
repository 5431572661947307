namespace Game.Art;

/// A colour in a drawing. If it has a name, it can be replaced by another colour. Light, from -1 to 1, makes the replacement darker or lighter.
public readonly record struct RecolorableTone(RgbColor Tone, string? Choice = null, double Light = 0)
{
    public static implicit operator RecolorableTone(RgbColor color) => new(color);

    public RecolorableTone Choose(Func<string, RgbColor?> choices)
    {
        if (Choice is null || choices(Choice) is not { } chosen) return this;
        return Light < 0 ? chosen.Dark(-Light) : chosen.Light(Light);
    }
}
