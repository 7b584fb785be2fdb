namespace Ironwake.Engine.Animation;

/// <summary>A movement in code: it writes its values for any moment between its beginning and its end.</summary>
/// <param name="name">The state by which an <see cref="Animator"/> knows it.</param>
/// <param name="length">In seconds at speed 1.</param>
/// <param name="pose">Writes the values for a normalised time, from 0 to 1.</param>
public sealed class AnimationClip(string name, float length, Action<float> pose)
{
    private readonly List<Mark> _marks = [];

    public string Name { get; } = name;

    public float Length { get; } = length;

    /// <summary>Whether it begins anew at its end. If not, it holds its last pose.</summary>
    public bool IsLooping { get; init; }

    /// <summary>The state that follows at the end; by default the clip holds its last pose.</summary>
    public string? Next { get; init; }

    /// <summary>The animator's number that multiplies this clip's speed, if there is one.</summary>
    public string? SpeedParameter { get; init; }

    /// <summary>Calls <paramref name="action"/> whenever the clip passes a moment, forwards or backwards.</summary>
    /// <param name="at">From 0 to 1.</param>
    public AnimationClip AddMark(float at, Action action)
    {
        _marks.Add(new Mark(at, action));
        return this;
    }

    internal void Pose(float time) => pose(time);

    /// <summary>Calls the marks between two moments. The first moment itself counts only at the start of a play.</summary>
    internal void PassMarks(float from, float to, bool isStart)
    {
        for (int i = 0; i < _marks.Count; i++)
        {
            Mark mark = _marks[i];
            bool isPassed = to >= from ? mark.At > from && mark.At <= to : mark.At < from && mark.At >= to;
            if (isPassed || isStart && mark.At == from)
                mark.Action();
        }
    }

    private readonly record struct Mark(float At, Action Action);
}
