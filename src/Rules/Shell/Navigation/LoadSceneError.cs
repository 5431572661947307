/*
 * Describes why a scene couldn't be loaded. LoadScene returns it inside its Result, with a text
 * for people and a code for decisions.
 */
namespace Game.Shell.Navigation;

public sealed record LoadSceneError(string message, LoadSceneErrorCode errorCode)
{
    public override string ToString() => $"Message: {message}, Error code: {errorCode}";
}

public enum LoadSceneErrorCode
{
    NotAllowedParentScene = 0,
    LoadingTasksFailed = 1,
    SceneFailed = 2,
}
