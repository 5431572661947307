/*
 * Reads the screen stack afresh on each query and locks touches on request; CloseTopScreen
 * presumes that the stack isn't empty.
 */
using Engine.Input;
using Game.Screens;

namespace Game.Tutorials;

sealed class TutorialStage(IScreensStackManager stack, Touches touches) : ITutorialStage
{
    public bool IsStackEmpty => stack.IsEmpty;
    public TutorialScreenType? TopScreenType => stack.TopScreen?.TutorialScreenType;

    public void CloseTopScreen() => stack.CloseScreen(stack.TopScreen!);
    public IDisposable LockInput() => touches.Lock();
}
