/*
 * Picks one of two jobs on the shot tables from the command line: measuring clips or copying a
 * row. The exit code is 0 after a job and 2 after the usage text.
 */
using Framework;
using Shots;

_ = new World();
var tables = new BattingAIDataGenerater();
switch (args)
{
    // The slice may be empty, and Measure then takes its own choice of clips.
    case ["measure", .. var clips]:
        tables.Measure(clips);
        break;
    case ["copy", var row, var clip]:
        Console.WriteLine($"The new shot is row {tables.Copy(int.Parse(row), clip)}.");
        break;
    default:
        Console.Error.WriteLine("""
            dotnet run --project tools/shots -- measure [CLIP…]   writes where each clip's bat is at its moment of contact
            dotnet run --project tools/shots -- copy ROW CLIP     adds a shot like that row, played with that clip
            """);
        return 2;
}
return 0;
