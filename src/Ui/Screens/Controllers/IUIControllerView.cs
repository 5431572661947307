namespace Game.Screens.Controllers;

/// A screen that is told what to show, each time before it opens.
public interface IUIControllerView<in TPayload>
{
    void UpdatePayload(TPayload payload);
}

public interface IUIControllerViewVoidPayload : IUIControllerView<VoidPayload>
{
    void IUIControllerView<VoidPayload>.UpdatePayload(VoidPayload payload) { }
}
