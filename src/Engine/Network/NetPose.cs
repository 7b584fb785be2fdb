using System.Numerics;

namespace Ironwake.Engine.Network;

/// <summary>A position and a rotation in some six bytes, and a step from it in three: to a 64th of a metre and a 16th of a degree.</summary>
public readonly record struct NetPose : INetValue<NetPose>, INetSteps<NetPose>
{
    private const float StepsInAMetre = 64;
    private const int StepsInADegree = 16;
    private const int StepsInATurn = 360 * StepsInADegree;
    private const int NumOfTurns = 2 * StepsInATurn;

    /// <summary>Some 16 km, in steps. Nothing is further out.</summary>
    private const int Furthest = 1 << 20;

    private readonly int _x;
    private readonly int _y;

    /// <summary>A mirrored thing's angles are those of the second turn.</summary>
    private readonly int _turn;

    private NetPose(int x, int y, int turn) => (_x, _y, _turn) = (x, y, turn);

    public Vector2 Position => new Vector2(_x, _y) / StepsInAMetre;

    public Rotation Rotation => new((float)(_turn % StepsInATurn) / StepsInADegree, _turn >= StepsInATurn);

    public static NetPose Of(Vector2 position, Rotation rotation)
    {
        int turn = (int)MathF.Round(Rotation.Normalise(rotation.Angle) * StepsInADegree) % StepsInATurn;
        return new NetPose(ToSteps(position.X), ToSteps(position.Y), rotation.IsMirrored ? StepsInATurn + turn : turn);
    }

    public static NetPose Read(NetReader reader) => new(ReadPlace(reader), ReadPlace(reader), reader.ReadIndex(NumOfTurns));

    public void Write(NetWriter writer)
    {
        writer.WriteSigned(_x);
        writer.WriteSigned(_y);
        writer.WriteCount(_turn);
    }

    void INetSteps<NetPose>.WriteStepTo(NetPose next, NetWriter writer)
    {
        writer.WriteSigned(next._x - _x);
        writer.WriteSigned(next._y - _y);
        writer.WriteSigned(next._turn - _turn);
    }

    NetPose INetSteps<NetPose>.ReadStep(NetReader reader) => new(
        ReadPlace(reader, from: _x),
        ReadPlace(reader, from: _y),
        (long)_turn + reader.ReadInt() is >= 0 and < NumOfTurns and var turn ? (int)turn : throw new NetProtocolException("An angle is none."));

    private static int ToSteps(float metres) => Math.Clamp((int)MathF.Round(metres * StepsInAMetre), -Furthest, Furthest);

    private static int ReadPlace(NetReader reader, long from = 0) => from + reader.ReadInt() is >= -Furthest and <= Furthest and var place
        ? (int)place
        : throw new NetProtocolException("A pose is out of this world.");
}
