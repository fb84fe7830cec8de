/*
 * Bundles the advertising identifier with the player's consent and any error text.
 */
using Palvane.Privacy;

namespace Palvane.AdvertisingId;

public sealed record AdvertisingIdInfo(bool IsSupported, string? Id, ConsentStatus ConsentStatus, string? ErrorMessage);
