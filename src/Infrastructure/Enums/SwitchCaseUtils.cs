/*
 * Lets a switch expression log an unexpected case and still produce a value, since each method
 * logs and then hands back the value it was given. The methods differ in how they log: as a
 * warning, as a reported error, or as a reported error with a key for logging it once.
 */
using Infrastructure.Logging;

namespace Infrastructure.Enums;

/// For switch branches that should never be reached: reports an error and returns a safe value.
public static class SwitchCaseUtils
{
    public static T WarnAndReturn<T>(string log, T value)
    {
        VududuzLogger.LogWarning(log);
        return value;
    }

    public static T LogErrorAndReturn<T>(string log, T value)
    {
        VududuzLogger.LogReportedError(log);
        return value;
    }

    public static T LogErrorOnceAndReturn<T>(string log, string key, T value)
    {
        VududuzLogger.LogReportedErrorOnce(log, key);
        return value;
    }

    /// <summary>
    /// Without a defaultValue the result is TReturn's default, such as 0 or null, and the caller
    /// must name both type arguments, since TReturn can't be inferred.
    /// </summary>
    public static TReturn UnhandledEnumValue<TEnumValue, TReturn>(TEnumValue enumValue, TReturn defaultValue = default!)
        where TEnumValue : struct, Enum
        => LogErrorAndReturn($"Unhandled enum value {enumValue} of type {typeof(TEnumValue).FullName}", defaultValue);
}
