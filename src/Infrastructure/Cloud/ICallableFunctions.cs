namespace Infrastructure.Cloud;

public interface ICallableFunctions
{
    /// JSON goes in and comes out. The message of a refusal is the JSON object with "message", "code" and "funcResult".
    Task<string> Call(string deployedName, string parameters);
}
