/*
 * Writes records to text and back, through RecordFile for files and RecordFormat for strings. The
 * two differ on bad input: the format throws InvalidDataException, while the file reader gives
 * null and moves the file away. The private classes below are the samples: they cover a private
 * constructor, a private setter, a derived type in a list and a nested record.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Stores;

namespace Framework.Tests.Stores;

public sealed class RecordTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    private string File => Path.Combine(folder.Path, "innings");

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Everything_that_a_record_holds_comes_back()
    {
        var written = new Innings(secret: 7)
        {
            Runs = { [3] = 42 },
            Kind = DayOfWeek.Friday,
            Rate = float.NaN,
            Landed = new Vector3(1.5f, -2, 3),
            Turn = new Quaternion(0.1f, 0.2f, 0.3f, 0.9f),
            Kit = new Rgba(0.1f, 0.2f, 0.3f, 0.4f),
            Balls = [new Ball { Speed = 140 }, new NoBall { Speed = 90, By = "foot" }],
            Next = new Innings(secret: 8),
            Place = new SceneObject("pitch"),
        };

        RecordFile.Write(File, written);
        var read = RecordFile.Read<Innings>(File)!;

        // Tuples compare with Equals, for which NaN equals NaN; the == operator would say no.
        Assert.Equal((7, 42, DayOfWeek.Friday, float.NaN), (read.Secret, read.Runs[3], read.Kind, read.Rate));
        Assert.Equal((written.Landed, written.Turn, written.Kit), (read.Landed, read.Turn, read.Kit));
        Assert.Equal([140, 90], read.Balls.Select(ball => ball.Speed));
        // The list is declared for Ball, so the text has to tell which items are of a derived
        // type, or By would be lost.
        Assert.Equal("foot", Assert.IsType<NoBall>(read.Balls[1]).By);
        Assert.Equal(8, read.Next!.Secret);
        // A scene object belongs to the running world and is left out of the record without making
        // the write fail.
        Assert.Null(read.Place);
        Assert.Contains("""{"x":1.5,"y":-2,"z":3}""", System.IO.File.ReadAllText(File));
    }

    [Theory]
    [InlineData("")]
    [InlineData("no record at all")]
    [InlineData("record-1 Ball")]
    [InlineData("record-9 Ball 00000000\n{}")]
    public void A_file_that_holds_no_record_is_set_aside(string content)
    {
        System.IO.File.WriteAllText(File, content);
        Assert.Null(RecordFile.Read<Ball>(File));
        Assert.False(System.IO.File.Exists(File));
        Assert.Equal(content, System.IO.File.ReadAllText(File + ".damaged"));
    }

    [Fact]
    public void A_file_that_is_too_large_for_a_record_is_never_read()
    {
        using (var file = System.IO.File.Create(File))
            file.SetLength(100 << 20);
        Assert.Null(RecordFile.Read<Ball>(File));
        Assert.False(System.IO.File.Exists(File));
    }

    [Fact]
    public void A_changed_record_and_one_of_another_kind_are_refused()
    {
        var text = RecordFormat.Write(new Ball { Speed = 140 });
        Assert.Equal(140, RecordFormat.Read<Ball>(text).Speed);
        // The changed text is as long as before and still well formed, so only a check over the
        // content can refuse it.
        Assert.Throws<InvalidDataException>(() => RecordFormat.Read<Ball>(text.Replace("140", "150")));
        Assert.Throws<InvalidDataException>(() => RecordFormat.Read<Innings>(text));
        // Neither the anonymous type nor Random is marked as a stored record. Both are refused on
        // writing, the second although it sits inside a list.
        Assert.Throws<InvalidDataException>(() => RecordFormat.Write(new { Speed = 140 }));
        Assert.Throws<InvalidDataException>(() => RecordFormat.Write(new List<Random> { new() }));
    }

    [StoredRecord]
    private sealed class Innings
    {
        public Dictionary<int, int> Runs = [];
        public DayOfWeek Kind;
        public float Rate;
        public Vector3 Landed;
        public Quaternion Turn;
        public Rgba Kit;
        public List<Ball> Balls = [];
        public Innings? Next;
        public SceneObject? Place;

        public Innings(int secret) => Secret = secret;

        /// <summary>
        /// Gives the reader a way to make the object without a secret; the value is then set
        /// through the private setter.
        /// </summary>
        private Innings()
        {
        }

        public int Secret { get; private set; }
    }

    [StoredRecord]
    private class Ball
    {
        public int Speed;
    }

    [StoredRecord]
    private sealed class NoBall : Ball
    {
        public string By = "";
    }
}
