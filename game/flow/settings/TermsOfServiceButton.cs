/*
 * Supplies the terms of service address when LegalButton finds urlToOpen empty.
 */
using Palvane.Metadata;

namespace Game;

public sealed class TermsOfServiceButton : LegalButton
{
    protected override string AddressFrom(IApplicationMetadataService service) => service.GetTermsOfServiceUrl();
}
