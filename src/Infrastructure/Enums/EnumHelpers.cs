using Infrastructure.Logging;

namespace Infrastructure.Enums;

public static class EnumHelpers
{
    /// A stored number as the member that it names, or else the given one.
    public static TEnum SafeConvertInt<TEnum>(int value, TEnum defaultValue) where TEnum : struct, Enum
    {
        var converted = (TEnum)Enum.ToObject(typeof(TEnum), value);
        if (Enum.IsDefined(converted)) return converted;
        VududuzLogger.LogReportedError($"SafeConvertInt failure! Type={typeof(TEnum).Name} illegal value={value}.");
        return defaultValue;
    }
}
