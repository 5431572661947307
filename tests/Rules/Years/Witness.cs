using Infrastructure.Diagnostics;

namespace Tests.Years;

/// Hears every error that one game reports, and in its trail what was earned and spent, and what for.
sealed class Witness : ICrashReporter
{
    const string Reporting = "Reporting event '", Earned = "Earned", Used = "Used";

    readonly Lock gate = new();
    readonly List<string> errors = [];
    readonly Dictionary<(string Good, bool IsSpent, string Where), long> goods = [];

    /// What was earned of each good and from where, and what was spent and on what.
    public IReadOnlyDictionary<(string Good, bool IsSpent, string Where), long> Goods => goods;

    public void Report(string name, string message)
    {
        lock (gate) errors.Add($"{name}: {message}");
    }

    public IReadOnlyList<string> TakeErrors()
    {
        lock (gate)
        {
            string[] taken = [.. errors];
            errors.Clear();
            return taken;
        }
    }

    /// Earned less spent.
    public long Balance(string good)
    {
        lock (gate) return goods.Where(entry => entry.Key.Good == good).Sum(entry => entry.Key.IsSpent ? -entry.Value : entry.Value);
    }

    /// Earned less spent, of every good.
    public Dictionary<string, long> Balances()
    {
        lock (gate) return goods.GroupBy(entry => entry.Key.Good).ToDictionary(good => good.Key, good => good.Sum(entry => entry.Key.IsSpent ? -entry.Value : entry.Value));
    }

    public void Notify(string name, string message, string stacktrace, IEnumerable<(string Tab, string Key, object? Value)> circumstances) => Report(name, $"{message}\n{stacktrace}");

    public void LeaveBreadcrumb(string message, BreadcrumbType type, IReadOnlyDictionary<string, object?>? metadata)
    {
        if (!message.StartsWith(Reporting, StringComparison.Ordinal) || message.IndexOf('\'', Reporting.Length) is not (> 0 and var end)) return;
        var name = message[Reporting.Length..end];
        var isSpent = name.EndsWith(Used, StringComparison.Ordinal);
        if (!isSpent && !name.EndsWith(Earned, StringComparison.Ordinal) || !long.TryParse(ValueOf(message, "Amount"), out var amount)) return;
        Count(ValueOf(message, "ItemType") ?? ValueOf(message, "Brew") ?? ValueOf(message, "Egg") ?? name[..^(isSpent ? Used : Earned).Length], isSpent, ValueOf(message, isSpent ? "Sink" : "GameSource") ?? "", amount);
    }

    public void Count(string good, bool isSpent, string where, long amount)
    {
        lock (gate) goods[(good, isSpent, where)] = goods.GetValueOrDefault((good, isSpent, where)) + amount;
    }

    public void SetContext(string context) { }
    public void SetUser(string id) { }
    public void AddMetadata(string tab, string key, object? value) { }
    public void ClearMetadata(string tab) { }
    public void PauseSession() { }

    static string? ValueOf(string message, string key)
    {
        var start = message.IndexOf($" {key}=", StringComparison.Ordinal);
        if (start < 0) start = message.IndexOf($";{key}=", StringComparison.Ordinal);
        if (start < 0) return null;
        start += key.Length + 2;
        return message.IndexOf(';', start) is >= 0 and var end ? message[start..end] : message[start..];
    }
}
