using Game.Screens.Controllers;

namespace Game.Languages;

public sealed class ChooseLanguageUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<ChooseLanguagePopupView, VoidPayload>(deps)
{
    public override string SceneName => ChooseLanguageScene.Name;
}
