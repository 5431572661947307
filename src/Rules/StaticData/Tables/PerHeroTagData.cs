using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerHeroTagData<T> : PerEnumData<HeroTagType, T>
{
    /// Returns the default value for a hero tag that isn't a member of the enum.
    protected override T GetUndefined(HeroTagType tag) => default!;
    protected override void SetUndefined(HeroTagType tag) { }
}
