/*
 * Names Tickets as the group that the base class opens, without a badge.
 */
namespace Game;

public sealed class ButtonOpenTicketsStore : ButtonOpenCurrency
{
    private protected override CoinsStoreTypeEnum Group => CoinsStoreTypeEnum.Tickets;
}
