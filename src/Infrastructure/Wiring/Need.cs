using System.Reflection;

namespace Infrastructure.Wiring;

/// A parameter that the container fills.
sealed class Need(ParameterInfo parameter)
{
    bool? isOptional;                                             // looked up only where nothing answers: it takes long

    public Type Type { get; } = parameter.ParameterType;
    public string? Id { get; } = parameter.GetCustomAttribute<IdAttribute>()?.Id;
    public object? Default => parameter.HasDefaultValue ? parameter.DefaultValue : null;
    public bool IsOptional => isOptional ??= parameter.HasDefaultValue || parameter.IsDefined(typeof(OptionalAttribute)) || MayBeNull;

    bool MayBeNull => new NullabilityInfoContext().Create(parameter).WriteState == NullabilityState.Nullable;
}
