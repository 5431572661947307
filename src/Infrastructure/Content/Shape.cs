using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Infrastructure.Content;

/// Describes how values of a type are written in the content's JSON files: as a text, a list, a dictionary or an object with members. Determined by
/// reflection.
sealed class Shape
{
    static readonly ConcurrentDictionary<Type, Shape> known = [];
    static readonly ConcurrentDictionary<Assembly, Type[]> types = [];

    readonly ConstructorInfo? constructor;

    Shape(Type type)
    {
        Converter = ConverterOf(type);
        if (Converter != null) return;
        Item = ItemOf(type);
        if (Item != null) return;
        if (type.IsInterface) type = typeof(Dictionary<,>).MakeGenericType(type.GetGenericArguments());
        if (type.IsAbstract)
        {
            Kinds = types.GetOrAdd(type.Assembly, assembly => assembly.GetTypes())
                .Where(kind => kind.IsSubclassOf(type) && !kind.IsAbstract)
                .ToDictionary(kind => WhatItAdds(kind.Name, type.Name));
            return;
        }
        if (type.GetInterfaces().Any(known => known.IsGenericType && known.GetGenericTypeDefinition() == typeof(IParsable<>)))
            Parse = typeof(Shape).GetMethod(nameof(ParseAs), BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(type)
                .CreateDelegate<Func<string, object?>>();
        constructor = type.GetConstructors().MinBy(candidate => candidate.GetParameters().Length);
        Add = type.GetMethods().FirstOrDefault(method => method.Name == "Add" && method.GetParameters().Length == 2);
        if (Add == null) Members = MembersOf(type).ToDictionary(member => JsonNamingPolicy.CamelCase.ConvertName(member.Name));
    }

    /// The converter for a type with its own JSON format, such as a colour or a curve.
    public JsonSerializerOptions? Converter { get; }

    /// The type of the items if this type is a list. Otherwise null.
    public Type? Item { get; }

    /// The subclasses of an abstract class, by the part of their names that differs from the name of that class.
    public IReadOnlyDictionary<string, Type>? Kinds { get; }

    /// Creates a value of this type from a text, or returns null if the text is invalid. The property itself is null for types that can't be created from a
    /// text.
    public Func<string, object?>? Parse { get; }

    /// The method that adds an entry to a dictionary of this type. Null if the type isn't a dictionary.
    public MethodInfo? Add { get; }

    public IReadOnlyDictionary<string, Member> Members { get; } = new Dictionary<string, Member>();

    public static Shape Of(Type type) => known.GetOrAdd(type, type => new(type));

    /// Begins to create an object that is read from the content. If its constructor has parameters, returns an array for their values instead, which End
    /// passes to the constructor.
    public object Begin() => constructor!.GetParameters() is [_, ..] parameters
        ? parameters.Select(parameter => parameter.HasDefaultValue ? parameter.DefaultValue : null).ToArray()
        : constructor.Invoke(null);

    public object End(object begun) => begun is object?[] arguments ? constructor!.Invoke(arguments) : begun;

    /// The part of a name that another one lacks: "EnterLand" adds "Land" to "Enter", "ExploreGiftBehaviour" adds "Gift" to "ExploreBehaviour".
    static string WhatItAdds(string name, string to)
    {
        for (var end = to.Length; end > 0; end--)
            if (end == to.Length || char.IsUpper(to[end]))
                if (name.Length > to.Length && name.StartsWith(to[..end]) && name.EndsWith(to[end..])) return name[end..^(to.Length - end)];
        return name;
    }

    static object? ParseAs<T>(string text) where T : IParsable<T> => T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : null;

    static JsonSerializerOptions? ConverterOf(MemberInfo marked) => marked.GetCustomAttribute<JsonConverterAttribute>()?.ConverterType is { } converter
        ? new() { Converters = { (JsonConverter)Activator.CreateInstance(converter)! } }
        : null;

    static Type? ItemOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        return type.IsGenericType && type.GetGenericArguments() is [var item] && type.IsAssignableTo(typeof(IEnumerable<>).MakeGenericType(item)) ? item : null;
    }

    IEnumerable<Member> MembersOf(Type type)
    {
        if (constructor?.GetParameters() is [_, ..] parameters)
            return parameters.Select(parameter => new Member(parameter.Name!, parameter.ParameterType, !parameter.HasDefaultValue,
                (arguments, value) => ((object?[])arguments)[parameter.Position] = value));
        return [
            .. type.GetProperties().Where(property => property.SetMethod is { IsPublic: true })
                .Select(property => new Member(
                    property.Name, property.PropertyType, property.IsDefined(typeof(RequiredMemberAttribute)),
                    property.SetValue, ConverterOf(property), property)),
            .. type.GetFields().Where(field => !field.IsInitOnly && !field.IsStatic)
                .Select(field => new Member(field.Name, field.FieldType, field.IsDefined(typeof(RequiredMemberAttribute)), field.SetValue)),
        ];
    }

    public sealed record Member(
        string Name, Type Type, bool IsRequired, Action<object, object?> Set, JsonSerializerOptions? Converter = null, PropertyInfo? Property = null);
}
