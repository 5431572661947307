namespace Game.Screens.Controllers;

/// A screen that receives the data to show each time it is opened.
public interface IUIControllerView<in TPayload>
{
    void UpdatePayload(TPayload payload);
}

public interface IUIControllerViewVoidPayload : IUIControllerView<VoidPayload>
{
    void IUIControllerView<VoidPayload>.UpdatePayload(VoidPayload payload) { }
}
