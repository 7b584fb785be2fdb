namespace Ironwake.Cruisers.Orders;

/// <summary>
/// Takes what the player tells the crew to do. Taps, buttons and keys change the battle in no other way, so a device that
/// doesn't simulate only has to pass orders on. <see cref="PlayerOrdersExtensions"/> puts them into words.
/// </summary>
public interface IPlayerOrders
{
    /// <summary>An order that can't be carried out is dropped. One that can may take effect only later.</summary>
    void Give(Order order);
}
