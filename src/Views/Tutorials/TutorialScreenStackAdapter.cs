/*
 * Passes tutorial requests on to the screen stack and the touch dispatcher, keeping no state;
 * CloseTopScreen presumes that a top screen exists.
 */
using Engine.Input;
using Game.Screens;

namespace Game.Tutorials;

sealed class TutorialScreenStackAdapter(IScreensStackManager stack, TouchDispatcher touchDispatcher) : ITutorialScreenStackAdapter
{
    public bool IsStackEmpty => stack.IsEmpty;
    public TutorialScreenType? TopScreenType => stack.TopScreen?.TutorialScreenType;

    public void CloseTopScreen() => stack.CloseScreen(stack.TopScreen!);
    public IDisposable LockInput() => touchDispatcher.Lock();
}
