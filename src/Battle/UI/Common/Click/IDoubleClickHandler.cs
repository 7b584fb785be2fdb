namespace Ironwake.UI.Common.Click;

/// <summary>Decides what a double click on a battle object does.</summary>
public interface IDoubleClickHandler<in T>
{
    void OnDoubleClick(T clicked);
}
