/*
 * Describes one place to fill. The container searches by Type and Id first, and turns to
 * IsOptional and Default only if that finds nothing.
 */
using System.Reflection;

namespace Infrastructure.Wiring;

/// A parameter, field or property that the container fills.
sealed class InjectedDependency(Type type, ICustomAttributeProvider place)
{
    bool? isOptional;                                             // determined only if no service is found, since reflection is slow

    public Type Type => type;
    public string? Id { get; } = place.GetCustomAttributes(typeof(BindingIdAttribute), inherit: false) is [BindingIdAttribute mark] ? mark.Id : null;
    /// <summary>
    /// Fields and properties have no declared default here, so an optional one without a service is
    /// set to null, even over its initializer.
    /// </summary>
    public object? Default => place is ParameterInfo { HasDefaultValue: true } parameter ? parameter.DefaultValue : null;

    /// <summary>
    /// The nullability check comes last, as it costs most. A parameter "IDisk? disk" is optional by
    /// it.
    /// </summary>
    public bool IsOptional => isOptional ??= place is ParameterInfo { HasDefaultValue: true } || place.IsDefined(typeof(OptionalAttribute), inherit: false)
        || Nullability.ReadState == NullabilityState.Nullable;

    NullabilityInfo Nullability => place switch
    {
        FieldInfo member => new NullabilityInfoContext().Create(member),
        PropertyInfo member => new NullabilityInfoContext().Create(member),
        _ => new NullabilityInfoContext().Create((ParameterInfo)place),
    };
}
