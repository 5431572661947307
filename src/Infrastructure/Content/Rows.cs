using System.Collections.ObjectModel;

namespace Infrastructure.Content;

/// The content rows of one type by name, in the order of the files.
public sealed class Rows<T>(IEnumerable<KeyValuePair<string, T>> rows) : ReadOnlyDictionary<string, T>(new OrderedDictionary<string, T>(rows))
{
    public Rows() : this([]) { }
}
