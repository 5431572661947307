/*
 * Compares the saved bytes of a filled offer and its JSON copy, so a saved value lost in copying
 * shows up.
 */
using Game.Offers;
using Infrastructure.Json;
using MemoryPack;
using Xunit;

namespace Tests.Saves;

public class CopyTests
{
    [Fact]
    public void An_offer_is_copied_with_all_that_is_saved_of_it()
    {
        var offer = new RecordFiller(1).Fill<OfferData>();
        Assert.Equal(MemoryPackSerializer.Serialize(offer), MemoryPackSerializer.Serialize(offer.JsonCopy()));
    }
}
