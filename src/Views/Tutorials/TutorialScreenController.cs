/*
 * Forwards a tutorial's questions and commands to the screen stack and the touch dispatcher;
 * closing the top screen presumes that one exists.
 */
using Engine.Input;
using Game.Screens;

namespace Game.Tutorials;

sealed class TutorialScreenController(IScreensStackManager stack, TouchDispatcher touchDispatcher) : ITutorialScreenController
{
    public bool IsStackEmpty => stack.IsEmpty;
    public TutorialScreenType? TopScreenType => stack.TopScreen?.TutorialScreenType;

    public void CloseTopScreen() => stack.CloseScreen(stack.TopScreen!);
    public IDisposable LockInput() => touchDispatcher.Lock();
}
