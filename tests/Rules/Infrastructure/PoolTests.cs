/*
 * Checks the life of pooled objects: made, handed out, taken back, kept or destroyed. The helper
 * Pool numbers each new Thing through made and writes returns and destructions to told, so a test
 * can compare the exact order of events. The asynchronous and the list pool are built directly.
 */
using Infrastructure.Pools;
using Xunit;

namespace Tests.Infrastructure;

public class PoolTests
{
    readonly List<string> told = [];
    int made;

    [Fact]
    public void What_returns_is_taken_again_and_what_is_too_much_is_given_up()
    {
        var pool = Pool(size: 1);
        var (first, second) = (pool.Spawn(), pool.Spawn());
        Assert.True(pool.Despawn(first));
        // A thing that is already back is refused, and so is one that the pool never gave out.
        Assert.False(pool.Despawn(first));
        Assert.False(pool.Despawn(new Thing(99)));
        // The single place is taken by the first thing, so the second is accepted, noted as
        // returned and then destroyed.
        Assert.True(pool.Despawn(second));
        Assert.Same(first, pool.Spawn());
        Assert.Equal("return 1, return 2, destroy 2", string.Join(", ", told));
    }

    [Fact]
    public void What_broke_is_forgotten()
    {
        var pool = Pool(size: 2);
        // Leaving the using gives the thing back. The numbers fit a pool that makes two ahead and
        // hands out the later one first: 2 breaks, 1 is still waiting and 3 is made new. The
        // broken one is noted neither as returned nor as destroyed.
        using (pool.SpawnScoped(out var broken)) broken.IsBroken = true;
        Assert.Equal(1, pool.Spawn().Number);
        Assert.Equal(3, pool.Spawn().Number);
        // Dispose takes back what is still out; Drain then destroys what is kept, the last
        // returned first.
        pool.Dispose();
        Assert.Equal("return 1, return 3", string.Join(", ", told));
        pool.Drain();
        Assert.Equal("return 1, return 3, destroy 3, destroy 1", string.Join(", ", told));
    }

    [Fact]
    public async Task Objects_may_take_their_time_to_come()
    {
        var tasks = new Queue<TaskCompletionSource<Thing>>([new(), new()]);
        // Every creation looks at the head of the queue. If both began at once they would share
        // the first task and the sum would be 2, so 3 shows that the second waits until the first
        // is done.
        var pool = new VududuzGenericPool<Thing>(1, createObject: null, createObjectAsync: () => tasks.Peek().Task);
        var (first, second) = (pool.SpawnAsync(), pool.SpawnAsync());
        Assert.False(first.IsCompleted);
        var late = tasks.Dequeue();
        tasks.Peek().SetResult(new(2));
        late.SetResult(new(1));
        Assert.Equal(3, (await first).Number + (await second).Number);
    }

    [Fact]
    public void A_list_comes_back_empty_and_keeps_its_room()
    {
        var lists = new VududuzGenericListPool<int>();
        var list = lists.Pool.Spawn();
        list.AddRange(Enumerable.Range(0, 10));
        lists.Pool.Despawn(list);
        Assert.Same(list, lists.Pool.Spawn());
        Assert.Empty(list);
        // The list is emptied on its return, but its storage isn't given up.
        Assert.True(list.Capacity >= 10);
        Assert.Throws<ArgumentException>(() => new VududuzGenericPool<Thing>(1, createObject: null));
    }

    VududuzGenericPool<Thing> Pool(int size) => new(size, () => new(++made), thing => told.Add($"return {thing.Number}"),
        thing => !thing.IsBroken, destroying: thing => told.Add($"destroy {thing.Number}"));

    sealed class Thing(int number)
    {
        public int Number => number;
        public bool IsBroken { get; set; }
    }
}
