namespace Ironwake.AI.Tasks;

/// <summary>The build order is low, answers and replacements are normal, and a lost drone station is high.</summary>
public enum TaskPriority
{
    Low = 0,
    Normal = 1,
    High = 2,
}
