/*
 * Opens the TavernScene screen without awaiting it; the summon travels as state, since the payload
 * is empty.
 */
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Summons;

public sealed class TavernUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<TavernManager, VoidPayload>(deps, TavernScene.Name), ITavernUIController
{
    public void ShowTavern(SummonInstanceData summonInstance) => Show(default, state: summonInstance).Forget();
}
