namespace Infrastructure.Cloud;

public interface ICallableFunctions
{
    /// Calls a backend function with JSON parameters and returns its JSON result. If it is refused, the exception's message is a JSON object with "message",
    /// "code" and "funcResult".
    Task<string> Call(string deployedName, string parameters);
}
