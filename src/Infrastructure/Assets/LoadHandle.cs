namespace Infrastructure.Assets;

/// An asset on its way; then the asset itself, until the handle is released.
public sealed class LoadHandle<T>(Task<T> loading) where T : class
{
    public bool IsValid { get; private set; } = true;
    public bool IsDone => loading.IsCompleted;
    public bool IsGood => IsValid && loading.IsCompletedSuccessfully;
    public T? Result => IsGood ? loading.Result : null;
    public Exception? Error => loading.Exception?.InnerException;

    /// When the loading has ended, well or not: the handle tells which.
    public async Task Done() => await ((Task)loading).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);

    public void Release() => IsValid = false;
}
