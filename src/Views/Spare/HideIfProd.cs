using Engine;
using Engine.Drawing;
using Game.Screens;
using Infrastructure.Waiting;

namespace Game.Spare;

/// Hides unfinished features from players: the object, or a whole screen.
public sealed class HideIfProd : Component
{
    public PresentableScreen? screen { get; init; }

    protected override void OnEnable()
    {
        if (screen is null) Object.SetActive(false);
        else CloseUnseen(screen).Forget();
    }

    /// Hides a screen that is opening, and closes it a frame later, since that isn't possible before.
    async Task CloseUnseen(PresentableScreen opening)
    {
        Object.AddSingletonComponent<Group>().Alpha = 0;
        await Loop.Next(DestroyToken);
        opening.Close();
    }
}
