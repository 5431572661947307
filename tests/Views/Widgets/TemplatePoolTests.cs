/*
 * Checks three ways of reusing template copies: a pooler that finds them by tag, a list manager
 * that keeps a few rows, and a pool with variants that is emptied when memory runs short. They
 * share BuildRow as a template. Destroying and deferred moves take effect when frames run, so the
 * tests call game.Run before they look.
 */
using Engine;
using Engine.Building;
using Engine.Platform;
using Game.Pools;
using Game.Shell;
using Game.Spare;
using Tests.Shell;
using Xunit;

namespace Tests.Widgets;

public class TemplatePoolTests
{
    readonly HeadlessHost game = new();

    [Fact]
    public void Copies_by_tag_are_free_while_hidden_and_grow_only_where_they_may()
    {
        // Coin has one copy and may not grow. Spark has one ready copy and a second entry that
        // starts empty but may expand, so three sparks can be out at once.
        var pool = game.Scene.Root.Child("Pool").Add(new ObjectPooler(new(Tagged("coin"), 1), new(Tagged("spark"), 1), new(Tagged("spark"), 0, shouldExpand: true)));
        // A copy counts as taken only while it is active, so it must be activated before the next
        // one is asked for.
        SceneObject? Take(string tag) => pool.GetPooledObject(tag) is { } copy && copy.SetActiveState(true) ? copy : null;

        var coin = Take("coin")!;
        Assert.Null(Take("coin"));
        coin.SetActive(false);
        Assert.Same(coin, Take("coin"));
        // OfType drops nulls, so a take that fails lowers the count.
        Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => Take("spark")).OfType<SceneObject>().Distinct().Count());

        static TemplateInstantiator<Component> Tagged(string tag) => new(root =>
        {
            root.Tag = tag;
            return BuildRow(root);
        });
    }

    [Fact]
    public void A_list_hides_its_rows_and_uses_them_again()
    {
        var list = game.Scene.Root.Child("List");
        var manager = new TemplateListItemManager<Row>(new(BuildRow), list, poolSize: 2);
        Row[] rows = [.. Enumerable.Range(0, 3).Select(manager.GetOrCreateItem)];
        Assert.Equal([0, 1, 2], rows.Select(row => row.Object.Index));
        manager.DeleteAll();
        // Of three rows the pool keeps two, and the one too many is destroyed during this run.
        game.Run(seconds: .1);
        Assert.Equal(2, list.Children.Count);
        Assert.Contains(manager.GetOrCreateItem(5), rows);
        // The reused row goes behind the hidden one that still waits, so rows in use keep the
        // order in which they were asked for.
        Assert.Equal(1, manager.Items[0].Object.Index);
        manager.UnloadAssets();
        game.Run(seconds: .1);
        Assert.Empty(list.Children);
    }

    [Fact]
    public void Copies_wait_in_the_pool_until_memory_runs_short()
    {
        var memory = new FakeMemory();
        // Bound before the pool is added, so that the pool can find the handler.
        game.Services.BindInstance<ILowMemoryHandler>(memory);
        var pool = game.Scene.Root.Child("Pool").Add(new RowPool { variantEntries = new Dictionary<Kind, VariantEntry<Row>> { [Kind.Gold] = new(new(BuildRow)) } });
        var row = pool.Spawn(Kind.Gold, game.Scene.Root)!;
        // Iron has no entry, which gives null and no exception.
        Assert.Null(pool.Spawn(Kind.Iron, game.Scene.Root));
        // The deferred row keeps its parent until the frame ends; it moves to the pool in the run
        // below.
        pool.Despawn(row, shouldDeferToEndOfFrame: true);
        Assert.Same(game.Scene.Root, row.Object.Parent);
        game.Run(seconds: .1);
        Assert.Same(pool.Object, row.Object.Parent);
        Assert.Same(row, pool.Spawn(Kind.Gold, game.Scene.Root));
        pool.Despawn(row);
        memory.RunShort();
        game.Run(seconds: .1);
        // The row was waiting in the pool when memory ran short, so it is destroyed.
        Assert.False(row.IsAlive);
        Assert.Empty(game.Errors);
    }

    static Row BuildRow(SceneObject root) => root.Add(new Row());

    class Row : Component;

    enum Kind { Gold, Iron }

    class RowPool : TemplateVariantPool<Kind, Row>
    {
        /// <summary>
        /// Hides the row on its way back, so that it is not seen while it waits.
        /// </summary>
        protected override void OnTemplateDespawning(Row row) => row.Object.SetActive(false);
    }
}
