using System.Collections.ObjectModel;

namespace Infrastructure.Content;

/// The rows of a kind by their names, in the order in which they are written.
public sealed class Rows<T>(IEnumerable<KeyValuePair<string, T>> rows) : ReadOnlyDictionary<string, T>(new OrderedDictionary<string, T>(rows))
{
    public Rows() : this([]) { }
}
