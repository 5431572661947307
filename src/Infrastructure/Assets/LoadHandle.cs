namespace Infrastructure.Assets;

/// An asset that is being loaded or is loaded, until the handle is released.
public sealed class LoadHandle<T>(Task<T> loading) where T : class
{
    public bool IsValid { get; private set; } = true;
    public bool IsDone => loading.IsCompleted;
    public bool IsGood => IsValid && loading.IsCompletedSuccessfully;
    public T? Result => IsGood ? loading.Result : null;
    public Exception? Error => loading.Exception?.InnerException;

    /// Completes when the asset is loaded or can't be loaded. Never throws.
    public async Task Done() => await ((Task)loading).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);

    public void Release() => IsValid = false;
}
