using Game.Screens.Controllers;

namespace Game.Summons.Reveal;

public sealed class SummonAnimationUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<SummonAnimationManager, VoidPayload>(deps), ISummonAnimationUIController
{
    public override string SceneName => SummonAnimationScene.Name;

    public async Task Reveal(SummonReveal reveal)
    {
        if (!IsShowing) await Show(default);
        view?.Reveal(reveal);
    }

    public async Task<bool> RevealMany(SummonReveal reveal)
    {
        if (!IsShowing) await Show(default);
        return view is not null && await view.RevealMany(reveal);
    }

    public void CloseCurrentAnimation() => view?.CloseIfShowing();
}
