using System.Text.Json.Nodes;

namespace Backend;

/// Refuses the call of a server function: its transaction is rolled back, and the client receives the error code.
public sealed class FunctionException(int code, string message) : Exception(message)
{
    public int Code => code;

    public static FunctionException NotPermitted(string reason) => new(1, reason);
    public static FunctionException InvalidParameter(string name) => new(5, $"Invalid parameter: {name}");

    internal string ToJson() => new JsonObject { ["message"] = Message, ["code"] = code, ["funcResult"] = 0 }.ToJsonString();
}
