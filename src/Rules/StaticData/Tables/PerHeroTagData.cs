using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerHeroTagData<T> : PerEnumData<HeroTagType, T>
{
    /// A tag that nobody knows has nothing.
    protected override T GetUnplaced(HeroTagType tag) => default!;
    protected override void SetUnplaced(HeroTagType tag) { }
}
