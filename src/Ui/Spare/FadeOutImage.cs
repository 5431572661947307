using Engine;
using Engine.Drawing;

namespace Game.Spare;

/// Fades a graphic in or out, starting with its current opacity. At a speed of 10, the whole range takes one second.
public sealed class FadeOutImage : Component, IUpdate
{
    const float SharePerSpeed = .1f;

    public enum FadeStyle { None = 0, FadeInOnStart = 1, FadeOutOnStart = 2 }

    float alpha, pace;
    bool repeats;

    /// The animation that the object's own graphic plays each time the object appears.
    public FadeStyle fadeStyle { get; init; }
    public float fadeSpeed { get; init; } = 10;
    public Graphic? ImageToFade { get; private set; }

    public void FadeIn(Graphic image, float speed) => Begin(image, speed, repeats: false);
    public void FadeOut(Graphic image, float speed) => Begin(image, -speed, repeats: false);
    public void RepeatFadeInOut(Graphic image, float speed) => Begin(image, speed, repeats: true);

    public void Update()
    {
        if (pace == 0) return;
        alpha = Math.Clamp(alpha + pace * Loop.UnscaledDelta, 0, 1);
        ImageToFade!.Tint = ImageToFade.Tint.WithAlpha((byte)(255 * alpha));
        if (alpha == (pace > 0 ? 1 : 0)) pace = repeats ? -pace : 0;
    }

    protected override void OnEnable()
    {
        if (fadeStyle != FadeStyle.None) Begin(Object.Get<Graphic>()!, fadeStyle == FadeStyle.FadeInOnStart ? fadeSpeed : -fadeSpeed, repeats: false);
    }

    void Begin(Graphic image, float speed, bool repeats)
        => (ImageToFade, alpha, pace, this.repeats) = (image, image.Tint.Alpha / 255f, speed * SharePerSpeed, repeats);
}
