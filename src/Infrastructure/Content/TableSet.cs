using System.Reflection;
using Infrastructure.Wiring;

namespace Infrastructure.Content;

/// All tables of the game's content, by type. Immutable.
public sealed class TableSet
{
    readonly Dictionary<Type, object> tables;

    TableSet(Dictionary<Type, object> tables) => this.tables = tables;

    public static TableSet Empty { get; } = new([]);

    /// Reads and links the tables of these classes.
    public static TableSet Read(ContentReader reader, IReadOnlyCollection<Type> tableTypes)
    {
        foreach (var type in tableTypes)
        {
            var attribute = MarkOf(type)!;
            foreach (var path in attribute.Paths)
                if (attribute is RowsAttribute rows) reader.AddRows(type, path, rows.NameMember);
                else reader.AddSingle(type, path);
        }
        reader.Link();
        return new(tableTypes.ToDictionary(TableOf, type => MarkOf(type) is RowsAttribute ? reader.Rows(type) : reader.Single(type)));
    }

    public static TableAttribute? MarkOf(Type type) => type.GetCustomAttribute<TableAttribute>(inherit: false);

    /// Binds the tables of these classes in the container. They are looked up on first use.
    public static void Bind(Container services, IEnumerable<Type> tableTypes, Func<TableSet> current)
    {
        foreach (var table in tableTypes.Select(TableOf))
            services.BindMethod(table, table.IsGenericType ? [] : table.GetInterfaces(), _ => current().Get(table));
    }

    /// The content table of this type. Empty if the content has none, so that tests create only the tables they need.
    public T Get<T>() where T : class => (T)Get(typeof(T));

    public TableSet With<T>(T table) where T : class => new(new(tables) { [typeof(T)] = table });

    object Get(Type type) => tables.GetValueOrDefault(type) ?? Activator.CreateInstance(type)!;

    internal static Type TableOf(Type tableType) => MarkOf(tableType) is RowsAttribute ? typeof(Rows<>).MakeGenericType(tableType) : tableType;
}
