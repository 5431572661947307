namespace Engine.Audio;

/// The device cuts off whatever a sum has beyond full scale. So all voices are mixed very quietly, and the sum is raised
/// again here: as far as it can be, which for a moment is less when many sounds meet.
struct Limiter
{
    /// All voices together, each at full scale, still fit.
    public const float Headroom = Mixer.MostAtOnce;

    const float Ceiling = .9f, RecoverySeconds = .2f;

    float reduction;

    public void Raise(Span<float> samples, int samplesPerSecond)
    {
        var recovery = MathF.Exp(-1 / (RecoverySeconds * samplesPerSecond));
        foreach (ref var sample in samples)
        {
            var full = sample * Headroom;
            reduction = Math.Max(reduction * recovery, 1 - Ceiling / Math.Max(Ceiling, Math.Abs(full)));
            if (reduction < 1e-6f) reduction = 0;                 // the tiniest numbers are the slowest
            sample = full * (1 - reduction);
        }
    }
}
