using Bench;

PreferencesFlush.Measure();
