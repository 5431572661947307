using Engine;
using Engine.Typography;

namespace Game.Shell.Loading;

/// Tells the player what is being loaded, with animated dots after the text.
public sealed class LoadingTextVisuals : Component, IUpdate
{
    const int MAX_DOTS = 3;
    float elapsed;

    public required Label descriptionText { get; init; }
    public required Label dotsText { get; init; }
    public float SecondsPerDot { get; init; } = 1;

    public void SetText(string text) => descriptionText.Text = text;

    public void Update()
    {
        elapsed += Loop.UnscaledDelta;
        dotsText.Text = "..."[..((int)(elapsed / SecondsPerDot) % (MAX_DOTS + 1))];
    }
}
