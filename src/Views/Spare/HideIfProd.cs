using Engine;
using Engine.Drawing;
using Game.Screens;
using Infrastructure.Waiting;

namespace Game.Spare;

/// Keeps from players what isn't ready for them: the object, or the whole screen that it belongs to.
public sealed class HideIfProd : Component
{
    public PresentableScreen? screen { get; init; }

    protected override void OnEnable()
    {
        if (screen is null) Object.SetActive(false);
        else CloseUnseen(screen).Forget();
    }

    /// A screen can't be closed in the middle of its opening.
    async Task CloseUnseen(PresentableScreen opening)
    {
        Object.AddSingletonComponent<Group>().Alpha = 0;
        await Loop.Next(DestroyToken);
        opening.Close();
    }
}
