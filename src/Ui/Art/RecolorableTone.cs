namespace Game.Art;

/// A colour in a drawing: a fixed one, or one that the owner chooses under this name, a share lighter (or darker, below 0).
public readonly record struct RecolorableTone(Tone Tone, string? Choice = null, double Light = 0)
{
    public static implicit operator RecolorableTone(Tone tone) => new(tone);

    public RecolorableTone Choose(Func<string, Tone?> choices)
    {
        if (Choice is null || choices(Choice) is not { } chosen) return this;
        return Light < 0 ? chosen.Dark(-Light) : chosen.Light(Light);
    }
}
