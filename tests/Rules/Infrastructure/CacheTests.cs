using Infrastructure.Caches;
using Xunit;

namespace Tests.Infrastructure;

public class CacheTests
{
    readonly List<string> discarded = [];
    readonly List<string> keys = [];

    [Fact]
    public void What_was_used_least_lately_makes_room()
    {
        var cache = Cache(2);
        cache.Set("a", 1);
        cache.Set("b", 2);
        Assert.True(cache.TryGet("a", out var value));
        Assert.Equal(1, value);
        cache.Set("c", 3);
        cache.Set("a", 4);
        Assert.False(cache.TryGet("b", out _));
        cache.FillKeysBuffer(keys);
        Assert.Equal(["a", "c"], keys);
        cache.Clear();
        Assert.Equal(["b2", "a4", "c3"], discarded);
        Assert.Equal(0, cache.UsedCacheSize);
    }

    [Fact]
    public void A_discard_that_fails_changes_nothing()
    {
        var cache = new LruCache<string, int>(1, (_, _) => throw new InvalidOperationException());
        cache.Set("a", 1);
        Assert.Throws<InvalidOperationException>(() => cache.Set("b", 2));
        Assert.Throws<InvalidOperationException>(() => cache.RemoveByKey("a"));
        cache.FillKeysBuffer(keys);
        Assert.Equal(["a"], keys);
    }

    [Fact]
    public void A_cache_without_room_keeps_nothing()
    {
        var cache = Cache(0);
        cache.Set("a", 1);
        Assert.False(cache.TryGet("a", out _));
        Assert.Empty(discarded);
    }

    LruCache<string, int> Cache(int size) => new(size, (key, value) => discarded.Add($"{key}{value}"));
}
