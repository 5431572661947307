using Game.Artifacts;
using Game.Empire;
using Game.LiveEvents;
using Game.Passes;
using Game.Rewards.Grants;
using Game.Stickers;
using Infrastructure.Wiring;

namespace Game.Rewards;

sealed class RewardsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RewardGrants>();
        services.Bind<RewardGrant, GoldGrant>();
        services.Bind<RewardGrant, DiamondGrant>();
        services.Bind<RewardGrant, ItemGrant>();
        services.Bind<RewardGrant, EnergyGrant>();
        services.Bind<RewardGrant, HeroGrant>();
        services.Bind<RewardGrant, ShardGrant>();
        services.Bind<RewardGrant, ArtifactGrant>();
        services.Bind<RewardGrant, GlyphGrant>();
        services.Bind<RewardGrant, PackGrant>();
        services.Bind<RewardGrant, XpBoostGrant>();
        services.Bind<RewardGrant, PassGrant>();
        services.Bind<RewardGrant, StickerGrant>();
        services.Bind<RewardGrant, LiveEventPassGrant>();
        services.Bind<RewardGrant, BuilderGrant>();
    }
}
