using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Stickers;

sealed class StickersInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<RewardGrant, StickerGrant>();
}
