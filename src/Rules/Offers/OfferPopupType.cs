/*
 * Sets an offer's popup behaviour, with Normal as the default value.
 */
namespace Game.Offers;

public enum OfferPopupType { Normal, NotAllowed }
