using Infrastructure.Logging;

namespace Infrastructure.Spare;

public static class EnumHelpers
{
    /// Converts a stored number to the enum member, or returns the default if there is none.
    public static TEnum SafeConvertInt<TEnum>(int value, TEnum defaultValue) where TEnum : struct, Enum
    {
        var converted = (TEnum)Enum.ToObject(typeof(TEnum), value);
        if (Enum.IsDefined(converted)) return converted;
        VududuzLogger.LogReportedError($"SafeConvertInt failure! Type={typeof(TEnum).Name} illegal value={value}.");
        return defaultValue;
    }
}
