using Game.Characters;
using Game.Screens.Controllers;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Heroes.Card;

public sealed class HeroCardUIController(UIControllerInjectedDependencies deps) : AbstractUIController<HeroCardView, VoidPayload>(deps), IMostUsedScreen
{
    public override string SceneName => HeroCardScene.Name;
    public int PreloadPlace => 70;

    public override void Initialize()
    {
        base.Initialize();
        Listen<HeroCardSignal>(Answer);
    }

    void Answer(HeroCardSignal signal)
    {
        var character = signal.Payload.Character;
        if (character.IsSupportedInVersion) Show(new(), state: signal.Payload).Forget();
        else VududuzLogger.LogReportedErrorOnce($"Tried opening HeroCard for unsupported character {character.BaseId}", "HeroCardUnsupportedCharacter");
    }
}
