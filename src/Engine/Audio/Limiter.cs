namespace Engine.Audio;

/// Limiter: all voices are mixed quietly to avoid clipping, and the sum is amplified here as far as possible, less while many sounds play at once.
struct Limiter
{
    /// The factor by which voices are attenuated, so that all of them together at full volume don't clip.
    public const float Headroom = Mixer.MaxVoices;

    const float Ceiling = .9f, RecoverySeconds = .2f;

    float reduction;

    public void Amplify(Span<float> samples, int samplesPerSecond)
    {
        var recovery = MathF.Exp(-1 / (RecoverySeconds * samplesPerSecond));
        foreach (ref var sample in samples)
        {
            var full = sample * Headroom;
            reduction = Math.Max(reduction * recovery, 1 - Ceiling / Math.Max(Ceiling, Math.Abs(full)));
            if (reduction < 1e-6f) reduction = 0;                 // denormal numbers are very slow to compute with
            sample = full * (1 - reduction);
        }
    }
}
