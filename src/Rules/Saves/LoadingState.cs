/*
 * Lists the loading steps that OnProgress reports together with a progress number.
 */
namespace Game.Saves;

public enum LoadingState
{
    StartInit,
    StartConnecting,
    StartLoading,
    StartComparing,
    Done,
}
